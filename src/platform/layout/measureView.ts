import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { ViewLayout } from './ViewLayout';

/** Reports where a view is now. */
export function measureView(view: ComponentRef<typeof View>, onMeasured: (layout: ViewLayout) => void): void {
  view.measure((x, y, width, height, pageX, pageY) => onMeasured({ x, y, width, height, pageX, pageY }));
}
