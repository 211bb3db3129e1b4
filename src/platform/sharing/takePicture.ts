import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** What a view shows, as a PNG in Base64. It needs `collapsable={false}`, and its own pictures must have loaded. */
export const takePicture = (
  view: RefObject<ComponentRef<typeof View> | null>,
  size: { width: number; height: number },
): Promise<string> => captureRef(view, { format: 'png', result: 'base64', ...size });
