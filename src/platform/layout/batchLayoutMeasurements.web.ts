import { UIManager } from 'react-native';

type OnMeasured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

interface Corner {
  left: number;
  top: number;
}

/** px from the page's corner, without transforms. Views share most of what they lie in, so that is read once. */
function cornerOf(element: HTMLElement, known: Map<Element, Corner>): Corner {
  const found = known.get(element);
  if (found) return found;
  const { offsetParent: parent, offsetLeft, offsetTop } = element;
  const corner = { left: offsetLeft - scrollX, top: offsetTop - scrollY };
  if (parent instanceof HTMLElement) {
    const outer = cornerOf(parent, known);
    corner.left = outer.left + parent.clientLeft - parent.scrollLeft + offsetLeft;
    corner.top = outer.top + parent.clientTop - parent.scrollTop + offsetTop;
  }
  known.set(element, corner);
  return corner;
}

function measure(element: HTMLElement, known: Map<Element, Corner>): Parameters<OnMeasured> | undefined {
  const { parentElement: parent, offsetWidth, offsetHeight, isConnected } = element;
  if (!isConnected || !parent) return undefined;
  const { left, top } = cornerOf(element, known);
  const start = cornerOf(parent, known);
  return [left - start.left, top - start.top, offsetWidth, offsetHeight, left, top];
}

const waiting: [element: HTMLElement, onMeasured: OnMeasured][] = [];

function measureAll() {
  const known = new Map<Element, Corner>();
  const measured = waiting.splice(0).map(([element, onMeasured]) => ({ layout: measure(element, known), onMeasured }));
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
export function batchLayoutMeasurements(): void {
  Object.assign(UIManager, {
    measure: (element: HTMLElement | null, onMeasured: OnMeasured) => {
      if (!element) return;
      if (waiting.length === 0) setTimeout(measureAll, 0);
      waiting.push([element, onMeasured]);
    },
  });
}
