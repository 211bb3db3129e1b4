import { UIManager } from 'react-native';

type OnMeasured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

interface Corner {
  left: number;
  top: number;
}

/** px from the corner of the page, without transforms. Cached, as views share most of their ancestors. */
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
      // One failing callback must not stop the others
      reportError(error);
    }
  }
}

/**
 * Makes `onLayout` measure all views of a frame at once. React Native for web measures each view in its own task, and
 * whatever renders in between makes the browser lay out the whole page again, which took a fifth of the time to open a
 * screen.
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
