import { type ComponentProps, type ComponentRef, useEffect, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

type ModalViewProps = ComponentProps<typeof View> & {
  /** For a view that stays while it is closed */
  isOpen?: boolean;
  isPaused: boolean;
};

/**
 * Something that opened above the rest and has to be handled first. It ignores presses while paused. Screen readers go to
 * its name when it opens, and again when a new name tells that its content has been replaced.
 */
export function ModalView({ isOpen = true, isPaused, children, 'aria-label': name, ...props }: ModalViewProps) {
  const title = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!isOpen || !name) return;
    // React Native sends this at once, but renders the view only after the current task
    const timer = setTimeout(() => {
      if (title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
    });
    return () => clearTimeout(timer);
  }, [isOpen, name]);
  return (
    <View role="dialog" {...props}>
      {/* Neither VoiceOver nor TalkBack can go to a view that only groups others */}
      {isOpen && name && (
        <View key={name} ref={title} accessible role="heading" aria-label={name} style={styles.title} />
      )}
      {children}
      {isPaused && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

// Screen readers skip elements without a size
const styles = StyleSheet.create({ title: { position: 'absolute', width: 1, height: 1, pointerEvents: 'none' } });
