import { breachedPasswords } from './breachedPasswords.ts';
import { landingPage } from './landingPage.ts';
import { news } from './news.ts';
import type { Service } from './Service.ts';

/** Served under "/services/" and the name, by which faults and requests know them as well. */
export const allServices: Record<string, Service> = {
  'breached-passwords': breachedPasswords,
  'landing-page': landingPage,
  news,
};
