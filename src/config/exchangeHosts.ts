import type { BuildSettings } from './buildSettings';

export type ExchangeHosts = {
  globalDomain: string;
  apiHost: string;
  asiaHost: string;
  testHost: string;
  chartHost: string;
  /** Serves the pages of the exchange's website. */
  siteHost: string;
  /** The server has plain HTTP only. */
  isInsecure: boolean;
};

type Page = { host: string; protocol: string };

/** Hosts on this machine or in the local network, where a development server has no certificate. */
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
      // Another origin than the app's, so that its pages can't access the app's storage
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
