import type { RefObject } from 'react';

export const PICTURE_PIXEL = 1;

export async function takePicture({ current }: RefObject<unknown>): Promise<string> {
  const view = current as HTMLElement;
  const { default: html2canvas } = await import('html2canvas-pro');
  const canvas = await html2canvas(view, {
    scale: 1,
    backgroundColor: null,
    logging: false,
    // The library copies the whole page first, including charts and lists
    ignoreElements: (element) => !element.contains(view) && !view.contains(element) && !document.head.contains(element),
  });
  return canvas.toDataURL('image/png').replace(/^.*,/, '');
}
