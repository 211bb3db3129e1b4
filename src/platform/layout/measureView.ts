import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** px. `pageX` and `pageY` count from the window's corner, `x` and `y` from the parent's. */
export interface ViewLayout {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  x: number;
  y: number;
}

/** Reports where a view is now. */
export function measureView(view: ComponentRef<typeof View>, onMeasured: (layout: ViewLayout) => void): void {
  view.measure((x, y, width, height, pageX, pageY) => onMeasured({ x, y, width, height, pageX, pageY }));
}
