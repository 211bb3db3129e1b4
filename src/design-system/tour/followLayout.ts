import type { ComponentRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { measureView } from '../../platform/layout/measureView';
import type { ViewLayout } from '../../platform/layout/ViewLayout';

/** ms. For so long a view is watched, often until it is found and then less often. */
const SPAN = 1000;
const FIRST_INTERVAL = 10;
const LATER_INTERVAL = 500;

const hasMoved = (before: ViewLayout, now: ViewLayout): boolean =>
  (['width', 'height', 'pageX', 'pageY'] as const).some((member) => Math.abs(now[member] - before[member]) > 1);

function isInWindow({ pageX, pageY, width, height }: ViewLayout): boolean {
  const window = Dimensions.get('window');
  const [x, y] = [pageX + width / 2, pageY + height / 2];
  return x >= 0 && x <= window.width && y >= 0 && y <= window.height;
}

/**
 * Reports the position of a view in the window, and each change of it for a second. Returns a function that stops it.
 */
export function followLayout(view: ComponentRef<typeof View>, onLayout: (layout: ViewLayout) => void): () => void {
  let isEnded = false;
  let last: ViewLayout | undefined;

  const measure = () =>
    measureView(view, (layout) => {
      if (isEnded || !layout.width || !layout.height || !isInWindow(layout) || (last && !hasMoved(last, layout)))
        return;
      last = layout;
      if (timer) {
        clearInterval(timer);
        timer = setInterval(measure, LATER_INTERVAL);
      }
      onLayout(layout);
    });
  let timer: ReturnType<typeof setInterval> | undefined = setInterval(measure, FIRST_INTERVAL);
  const rest = () => {
    clearInterval(timer);
    timer = undefined;
  };
  const span = setTimeout(rest, SPAN);
  measure();

  return () => {
    isEnded = true;
    clearTimeout(span);
    rest();
  };
}
