import type { ToastData } from './ToastData';

const VARIANTS: readonly ToastData['variant'][] = ['submit', 'edit', 'cancel', 'confirm'];

/** Whether a toast reports what the user trades. */
export const isAboutTrading = ({ variant }: ToastData): boolean => VARIANTS.includes(variant);
