import type { BuildSettings } from './buildSettings';

export type ExchangeHosts = {
  globalDomain: string;
  apiHost: string;
  asiaHost: string;
  testHost: string;
  chartHost: string;
  /** Serves the pages of the exchange's web site. */
  siteHost: string;
  /** The server speaks plain HTTP. */
  isInsecure: boolean;
};

type Page = { host: string; protocol: string };

/** Addresses that never leave the machine or its local network, where a development server has no certificate. */
const LOCAL_HOST =
  /^(localhost|[\w-]+\.localhost|(127|10)\.\d+\.\d+\.\d+|(192\.168|172\.(1[6-9]|2\d|3[01]))\.\d+\.\d+)(:\d+)?$/;

export function exchangeHosts(
  {
    exchangeHost,
    globalDomain,
    apiHost,
    asiaHost,
    testHost,
    chartHost,
  }: Pick<BuildSettings, 'exchangeHost' | 'globalDomain' | 'apiHost' | 'asiaHost' | 'testHost' | 'chartHost'>,
  page: Page | undefined = globalThis.location,
): ExchangeHosts {
  if (exchangeHost === 'page' && page) {
    const { host, protocol } = page;
    return {
      globalDomain: host,
      apiHost: host,
      asiaHost: `asia.${host}`,
      testHost: `test.${host}`,
      chartHost: `chart.${host}`,
      // Not the app's own origin, whose pages could reach its storage
      siteHost: `www.${host}`,
      isInsecure: protocol === 'http:',
    };
  }
  if (exchangeHost && exchangeHost !== 'page') {
    return {
      globalDomain: exchangeHost,
      apiHost: exchangeHost,
      asiaHost: exchangeHost,
      testHost: exchangeHost,
      chartHost: exchangeHost,
      siteHost: exchangeHost,
      isInsecure: LOCAL_HOST.test(exchangeHost),
    };
  }
  return { globalDomain, apiHost, asiaHost, testHost, chartHost, siteHost: globalDomain, isInsecure: false };
}
