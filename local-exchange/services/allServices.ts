import { breachedPasswords } from './breachedPasswords.ts';
import { landingPage } from './landingPage.ts';
import { news } from './news.ts';
import { reserves } from './reserves.ts';
import type { Service } from './Service.ts';
import { buidl, usyc } from './whitelists.ts';

/** Served under "/services/" and their name, which also identifies them in faults and the request log. */
export const allServices: Record<string, Service> = {
  'breached-passwords': breachedPasswords,
  'landing-page': landingPage,
  news,
  reserves,
  usyc,
  buidl,
};

/** Services that are also served at fixed paths, because the app only takes the host from their address. */
export const servicesByPath: Record<string, string> = {
  '/v1/entitlements/token_access': 'usyc',
  '/wallet-whitelisted': 'buidl',
  '/v1/snapshots': 'reserves',
  '/v1/balances': 'reserves',
  '/v1/balances/index-prices': 'reserves',
};
