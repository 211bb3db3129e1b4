import type { Camera } from './Camera.types';

/** Phones get no picture yet. */
export const camera: Camera = { askPermission: async () => 'unavailable', View: () => null };
