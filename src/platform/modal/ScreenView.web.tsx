import { type ComponentRef, type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FocusPlace, findFocus, focusScreen } from './focusPlace.web';
import { nameByFirstText } from './nameByFirstText.web';

/**
 * A screen in a stack. It takes the focus when it opens, and gives it back to where it was when the user returns: browsers
 * would drop it together with the screen that had it, and screen readers would stay silent.
 */
export function ScreenView({ isShown, name, children }: PropsWithChildren<{ isShown: boolean; name?: string }>) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastFocus = useRef<FocusPlace>([]);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!isShown || !(element instanceof HTMLElement)) return;
    const takeFocus = () => {
      if (!name && !nameByFirstText(element)) return;
      loading.disconnect();
      focusScreen([...lastFocus.current, element]);
    };
    const loading = new MutationObserver(takeFocus);
    loading.observe(element, { childList: true, subtree: true });
    takeFocus();
    return () => loading.disconnect();
  }, [isShown, name]);
  return (
    <View
      ref={view}
      role="group"
      aria-label={name}
      tabIndex={-1}
      onFocus={() => {
        const element: unknown = view.current;
        if (!(element instanceof HTMLElement)) return;
        lastFocus.current = findFocus(element);
        // It may show another instrument by now
        if (!name) nameByFirstText(element);
      }}
      onKeyDown={({ nativeEvent, target, currentTarget }) => {
        // A click beside all buttons gives it the focus, and the keys that scroll would then miss the list inside
        if (target === currentTarget && /^( |Page|Arrow|Home|End)/.test(nativeEvent.key)) view.current?.blur();
      }}
      style={styles.screen}
    >
      {children}
    </View>
  );
}

// Hides the browser's focus outline around the whole screen
const styles = StyleSheet.create({ screen: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });
