import type { ToastData } from './ToastData';

const VARIANTS: readonly ToastData['variant'][] = ['submit', 'edit', 'cancel', 'confirm'];

/** Whether a toast is about the user's orders. */
export const isAboutTrading = ({ variant }: ToastData): boolean => VARIANTS.includes(variant);
