import { type ComponentProps, type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FocusPlace, findFocus, returnFocus } from './focusPlace.web';
import { nameByFirstText } from './nameByFirstText.web';

type ModalViewProps = ComponentProps<typeof View> & {
  /** For a view that stays while it is closed */
  isOpen?: boolean;
  isPaused: boolean;
};

/**
 * Takes the focus when it opens, and again when a new `aria-label` tells that its content has been replaced. Returns it to
 * the element that opened it.
 */
export function ModalView({ isOpen = true, isPaused, children, style, ...props }: ModalViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const { 'aria-label': name, 'aria-modal': isModal } = props;

  // `CoverableView` does this for what lies below a modal view
  const leavesRestUsable = isOpen && !isModal;
  const opener = useRef<FocusPlace>([]);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return;
    if (!leavesRestUsable) {
      const { activeElement, body } = document;
      if (activeElement === body || element.contains(activeElement)) returnFocus(opener.current);
      opener.current = [];
      return;
    }
    opener.current = findFocus(document.body);
    const leaveHidden = ({ target }: FocusEvent) => {
      // By then, the browser has scrolled to the element
      requestAnimationFrame(() => {
        if (target === document.activeElement && hides(element, target)) element.focus({ preventScroll: true });
      });
    };
    window.addEventListener('focusin', leaveHidden);
    return () => window.removeEventListener('focusin', leaveHidden);
  }, [leavesRestUsable]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new name stands for new content
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!isOpen || !(element instanceof HTMLElement)) return;
    // A field inside may already have the focus
    if (!element.querySelector('input:focus, textarea:focus')) element.focus({ preventScroll: true });
  }, [isOpen, name]);

  // Without a label, its first text is used
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!name && element instanceof HTMLElement) nameByFirstText(element);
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

/** Whether a view lies above the middle of an element. */
function hides(view: Element, element: EventTarget | null): boolean {
  if (!(element instanceof Element) || view.contains(element)) return false;
  const { x, y, width, height } = element.getBoundingClientRect();
  return view.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

// Hides the browser's focus outline around the whole screen
const styles = StyleSheet.create({ withoutFrame: { outlineStyle: 'solid', outlineWidth: 0 } });
