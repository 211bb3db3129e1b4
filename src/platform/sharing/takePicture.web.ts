import type { RefObject } from 'react';

export const PICTURE_PIXEL = 1;

export async function takePicture(view: RefObject<unknown>): Promise<string> {
  const { default: html2canvas } = await import('html2canvas-pro');
  const canvas = await html2canvas(view.current as HTMLElement, { scale: 1, backgroundColor: null, logging: false });
  return canvas.toDataURL('image/png').replace(/^.*,/, '');
}
