import { type ComponentProps, type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/** Takes the focus when it opens, so that the next Tab leads into it, unless the page behind stays usable. */
export function ModalView({
  isPaused,
  children,
  style,
  ...props
}: ComponentProps<typeof View> & { isPaused: boolean }) {
  const view = useRef<ComponentRef<typeof View>>(null);

  const isModal = props['aria-modal'];
  useLayoutEffect(() => {
    const element: unknown = view.current;
    // A field inside may already have the focus
    if (!isModal || !(element instanceof HTMLElement) || element.contains(document.activeElement)) return;
    element.focus({ preventScroll: true });
  }, [isModal]);

  // Without a label, its first text is used
  const name = props['aria-label'];
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (name || !(element instanceof HTMLElement)) return;
    element.ariaLabel = element.querySelector('[dir]')?.textContent ?? null;
  });

  useEffect(() => {
    const element: unknown = view.current;
    if (!isPaused || !(element instanceof HTMLElement)) return;
    const ignore = (event: KeyboardEvent) => {
      if (event.key === 'Tab') return;
      event.preventDefault();
      event.stopPropagation();
    };
    element.addEventListener('keydown', ignore, { capture: true });
    return () => element.removeEventListener('keydown', ignore, { capture: true });
  }, [isPaused]);

  return (
    <View ref={view} role="dialog" tabIndex={-1} {...props} style={[styles.withoutFrame, style]}>
      {children}
      {isPaused && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}

// Hides the browser's focus outline around the whole screen
const styles = StyleSheet.create({ withoutFrame: { outlineStyle: 'solid', outlineWidth: 0 } });
