import type { ComponentRef } from 'react';
import { Dimensions, type View } from 'react-native';
import { measureView } from '../../platform/layout/measureView';
import type { ViewLayout } from '../../platform/layout/ViewLayout';

/** ms that a view has to come to rest, and between two looks at it before and after it was found. */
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

/** Reports where a view lies in the window, and each move of it for a second. Returns what ends it. */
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
