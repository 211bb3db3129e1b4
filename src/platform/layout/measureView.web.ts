import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { ViewLayout } from './ViewLayout';

/** The platform's own overlooks what was moved by a transform, as sheets and pages are. */
export function measureView(view: ComponentRef<typeof View>, onMeasured: (layout: ViewLayout) => void): void {
  const element: unknown = view;
  if (!(element instanceof HTMLElement)) return;
  const { left, top, width, height } = element.getBoundingClientRect();
  onMeasured({ x: element.offsetLeft, y: element.offsetTop, width, height, pageX: left, pageY: top });
}
