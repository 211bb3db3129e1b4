import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { ViewLayout } from './ViewLayout';

/** Reports the current position and size of a view. */
export function measureView(view: ComponentRef<typeof View>, onMeasured: (layout: ViewLayout) => void): void {
  view.measure((x, y, width, height, pageX, pageY) => onMeasured({ x, y, width, height, pageX, pageY }));
}
