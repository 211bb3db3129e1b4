import { breachedPasswords } from './breachedPasswords.ts';
import { landingPage } from './landingPage.ts';
import { news } from './news.ts';
import { reserves } from './reserves.ts';
import type { Service } from './Service.ts';
import { buidl, usyc } from './whitelists.ts';

/** Served under "/services/" and the name, by which faults and requests know them as well. */
export const allServices: Record<string, Service> = {
  'breached-passwords': breachedPasswords,
  'landing-page': landingPage,
  news,
  reserves,
  usyc,
  buidl,
};

/** Services that stand at a path of their own: the app takes nothing but the host from their address. */
export const servicesByPath: Record<string, string> = {
  '/v1/entitlements/token_access': 'usyc',
  '/wallet-whitelisted': 'buidl',
  '/v1/snapshots': 'reserves',
  '/v1/balances': 'reserves',
  '/v1/balances/index-prices': 'reserves',
};
