import { UIManager } from 'react-native';

type OnMeasured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

/** px from the page's corner, without transforms */
function cornerOf(element: HTMLElement) {
  let left = element.offsetLeft - scrollX;
  let top = element.offsetTop - scrollY;
  for (let parent = element.offsetParent; parent instanceof HTMLElement; parent = parent.offsetParent) {
    left += parent.offsetLeft + parent.clientLeft - parent.scrollLeft;
    top += parent.offsetTop + parent.clientTop - parent.scrollTop;
  }
  return { left, top };
}

function measure(element: HTMLElement): Parameters<OnMeasured> | undefined {
  const { parentElement: parent, offsetWidth, offsetHeight, isConnected } = element;
  if (!isConnected || !parent) return undefined;
  const { left, top } = cornerOf(element);
  const start = cornerOf(parent);
  return [left - start.left, top - start.top, offsetWidth, offsetHeight, left, top];
}

const waiting: [element: HTMLElement, onMeasured: OnMeasured][] = [];

function measureAll() {
  const measured = waiting.splice(0).map(([element, onMeasured]) => ({ layout: measure(element), onMeasured }));
  for (const { layout, onMeasured } of measured) {
    if (!layout) continue;
    try {
      onMeasured(...layout);
    } catch (error) {
      // As if each had a task of its own
      reportError(error);
    }
  }
}

/**
 * For `onLayout`, the platform measures each view in a task of its own. What renders between two of them has the
 * browser lay out the whole page again, a fifth of the time that a screen takes to open. Here all views of a frame are
 * measured in one go, and what they cause is rendered together.
 */
export function measureTogether(): void {
  Object.assign(UIManager, {
    measure: (element: HTMLElement | null, onMeasured: OnMeasured) => {
      if (!element) return;
      if (waiting.length === 0) setTimeout(measureAll, 0);
      waiting.push([element, onMeasured]);
    },
  });
}
