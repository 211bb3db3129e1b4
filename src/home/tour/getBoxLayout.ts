import { COLUMN_WIDTH } from '../../design-system/theme/layoutSizes';
import type { ViewLayout } from '../../platform/layout/ViewLayout';

// px
const GAP = 16;
const SIDE = 24;
const PADDING = 24;
const ARROW = 16;
/** If the arrow is at least this far to the right, the box is shifted by `SHIFT`. */
const FAR_RIGHT = 250;
const SHIFT = 21;

type Size = { width: number; height: number };

/** Whether there is more room above the target than below it. */
export const getIsBoxOnTop = ({ pageY, height }: ViewLayout, window: Size): boolean =>
  pageY > window.height - pageY - height;

/** The position of the box in px of the window, and of its arrow in px from the box's left edge. */
export function getBoxLayout(target: ViewLayout, window: Size, boxHeight: number) {
  const isOnTop = getIsBoxOnTop(target, window);
  const wanted = isOnTop ? target.pageY - boxHeight - GAP : target.pageY + target.height + GAP;
  const centre = target.pageX + target.width / 2;
  const width = Math.min(window.width, COLUMN_WIDTH) - 2 * SIDE;
  // On phones, this is always the same position
  const usualLeft = Math.max(SIDE, Math.min(centre - width / 2, window.width - SIDE - width));
  const isFarRight = centre - ARROW / 2 - usualLeft - PADDING >= FAR_RIGHT;
  const left = isFarRight ? usualLeft + SHIFT : usualLeft;
  const arrowLeft = centre - ARROW / 2 - left;
  return {
    isOnTop,
    isFarRight,
    top: Math.max(0, Math.min(wanted, window.height - boxHeight)),
    left,
    width,
    arrowLeft: Math.max(0, Math.min(arrowLeft, width - ARROW)),
  };
}
