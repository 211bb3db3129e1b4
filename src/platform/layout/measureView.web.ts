import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { ViewLayout } from './ViewLayout';

/** React Native's own version ignores transforms, which sheets and pages use to move. */
export function measureView(view: ComponentRef<typeof View>, onMeasured: (layout: ViewLayout) => void): void {
  const element: unknown = view;
  if (!(element instanceof HTMLElement)) return;
  const { left, top, width, height } = element.getBoundingClientRect();
  onMeasured({ x: element.offsetLeft, y: element.offsetTop, width, height, pageX: left, pageY: top });
}
