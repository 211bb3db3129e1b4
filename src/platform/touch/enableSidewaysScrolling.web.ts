import { cancelPress } from './cancelPress';

/** px. A press may move this far before it counts as a drag. */
const MOST_SLIDE = 4;

/**
 * By themselves, browsers only scroll horizontally by touch: the mouse wheel scrolls vertically, and dragging selects
 * text.
 */
export function enableSidewaysScrolling(scroller: unknown): (() => void) | undefined {
  if (!(scroller instanceof HTMLElement)) return undefined;
  const listening = new AbortController();
  const { signal } = listening;
  // A pager around it keeps sideways touches for itself
  scroller.style.touchAction = 'auto';

  const turn = (event: WheelEvent) => {
    if (event.ctrlKey || event.shiftKey || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
    const before = scroller.scrollLeft;
    scroller.scrollLeft += event.deltaY;
    // At the end of the row, the wheel scrolls the page again
    if (scroller.scrollLeft !== before) event.preventDefault();
  };

  const grab = ({ pointerType, button, clientX: start }: PointerEvent) => {
    if (pointerType !== 'mouse' || button !== 0) return;
    const from = scroller.scrollLeft;
    let isDragging = false;
    const dragging = new AbortController();
    const options = { signal: AbortSignal.any([signal, dragging.signal]) };
    const drag = ({ clientX }: PointerEvent) => {
      if (!isDragging && Math.abs(clientX - start) <= MOST_SLIDE) return;
      if (!isDragging) cancelPress();
      isDragging = true;
      scroller.scrollLeft = from + start - clientX;
    };
    const release = () => dragging.abort();
    window.addEventListener('pointermove', drag, options);
    window.addEventListener('pointerup', release, options);
    window.addEventListener('pointercancel', release, options);
  };

  // Browsers leave a focused element partly hidden
  const reveal = ({ target }: FocusEvent) => {
    if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
    const item = target.getBoundingClientRect();
    const view = scroller.getBoundingClientRect();
    if (item.left < view.left) scroller.scrollLeft += item.left - view.left;
    else if (item.right > view.right) scroller.scrollLeft += item.right - view.right;
  };

  scroller.addEventListener('focusin', reveal, { signal });
  scroller.addEventListener('wheel', turn, { signal, passive: false });
  scroller.addEventListener('pointerdown', grab, { signal });
  return () => listening.abort();
}
