import type { ComponentRef, RefObject } from 'react';
import { PixelRatio, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Size of one pixel of the picture, in the view's units. */
export const PICTURE_PIXEL = 1 / PixelRatio.get();

/** Returns a view as a PNG in Base64. The view needs `collapsable={false}`, and the pictures in it must have loaded. */
export const takePicture = (view: RefObject<ComponentRef<typeof View> | null>): Promise<string> =>
  captureRef(view, { format: 'png', result: 'base64' });
