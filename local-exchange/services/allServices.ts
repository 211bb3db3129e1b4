import { breachedPasswords } from './breachedPasswords.ts';
import type { Service } from './Service.ts';

/** Served under "/services/" and the name, by which faults and requests know them as well. */
export const allServices: Record<string, Service> = {
  'breached-passwords': breachedPasswords,
};
