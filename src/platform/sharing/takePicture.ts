import type { ComponentRef, RefObject } from 'react';
import { PixelRatio, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** What a pixel of the picture takes of the view. */
export const PICTURE_PIXEL = 1 / PixelRatio.get();

/**
 * What a view shows, as a PNG in Base64. The view needs `collapsable={false}`, and must have loaded the pictures that are
 * in it.
 */
export const takePicture = (view: RefObject<ComponentRef<typeof View> | null>): Promise<string> =>
  captureRef(view, { format: 'png', result: 'base64' });
