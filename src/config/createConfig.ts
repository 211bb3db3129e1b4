import { buildSettings } from './buildSettings';
import { exchangeHosts } from './exchangeHosts';

export type AppConfig = ReturnType<typeof createConfig>;

export type ClientSettings = {
  forceInsecureProtocols: boolean;
  apiHost: string;
  /** Host of the public connection, if it differs from the API host. */
  publicHost?: string;
  publicHostFallback: string;

  // These two have no effect
  isLocalInstance: boolean;
  publicStreamPathFallback?: string;
};

export type WhitelistApi = { usycUrl: string; buidlUrl: string };

const toIds = (text: string) => text.split(',').map(Number).filter(Boolean);

const APP_ENVS = ['prod', 'dev', 'test'] as const;

// In builds with an `exchangeHost`, tests can also turn them on through a global variable of the page
const areComboBooksEnabled = () =>
  buildSettings.comboBooks === 'true' || (Boolean(buildSettings.exchangeHost) && 'comboBooks' in globalThis);

/** The configuration of this build. It never changes while the app runs. */
export function createConfig() {
  const { globalDomain, apiHost, asiaHost, testHost, chartHost, siteHost, isInsecure } = exchangeHosts(buildSettings);
  const service = (address: string | undefined, name: string) => {
    if (address) return address;
    if (buildSettings.exchangeHost) return `${isInsecure ? 'http' : 'https'}://${apiHost}/services/${name}`;
    return `https://${name}.${globalDomain}`;
  };
  const usycApi = service(buildSettings.usycApi, 'usyc');
  const usycTestApi = service(buildSettings.usycTestApi, 'usyc-test');
  const buidlUrl = service(buildSettings.buidlApi, 'buidl');
  const zolvantClient: ClientSettings = {
    isLocalInstance: false,
    forceInsecureProtocols: isInsecure,
    apiHost,
    publicHostFallback: asiaHost,
  };

  return {
    appEnv: APP_ENVS.find((name) => name === buildSettings.appEnv) ?? 'prod',
    zolvantClient,
    env: {
      isTest: false,
      testDomain: testHost,
      testApiHost: testHost,
      asiaDomain: asiaHost,
      asiaApiHost: asiaHost,
      publicAsiaHostFallback: globalDomain,
      publicTestHostFallback: testHost,
      landingPageApi: service(buildSettings.landingPageApi, 'landing-page'),
    },
    /** `isLinearOptionsEnabled`, `isBlockRFQEnabled` and `isZendeskEnabled` have no effect. */
    featureToggles: {
      isZolvantClientLoggerEnabled: false,
      isLinearOptionsEnabled: true,
      isOtocoEnabled: true,
      isMarginTypesEnabled: true,
      isPushNotificationsEnabled: true,
      isApiKeyLimitedScopeLoginEnabled: true,
      isOnboardingEnabled: true,
      isMarketLimitEnabled: true,
      isBlockRFQEnabled: true,
      isOAuthEnabled: true,
      isUAEReduceOnlyEnabled: false,
      isPhoneBrokersEnabled: true,
      isBlockTradeApprovalEnabled: true,
      isICRefreshEnabled: true,
      isComboBooksEnabled: areComboBooksEnabled(),
      isZendeskEnabled: false,
      isTaxInformationStepEnabled: false,
    },
    chartPage: `${isInsecure ? 'http' : 'https'}://${chartHost}/chart/index.html`,
    /** Base address of the pages "options" and "futures", always those of the production exchange. */
    statisticsUrl: `${isInsecure ? 'http' : 'https'}://${siteHost}/statistics/BTC/metrics`,
    publicUrl: buildSettings.publicUrl,
    travelRuleUrl: buildSettings.travelRuleUrl || `https://${globalDomain}/kb/the-travel-rule`,
    globalDomain,
    appStoreUrl: buildSettings.appStoreUrl,
    playStoreUrl: buildSettings.playStoreUrl,
    /** Users who see a developer tool: the push token, this configuration or the tours. */
    developerIds: {
      pushToken: toIds(buildSettings.pushTokenDevelopers),
      environment: toIds(buildSettings.environmentDevelopers),
      tours: toIds(buildSettings.tourDevelopers),
    },
    forceNativeVersionUpdate: false,
    // The app only reads these two from `whitelistApi`
    usycApi,
    usycTestApi,
    analytics: {
      projectToken: buildSettings.analyticsToken,
      apiHost: buildSettings.analyticsHost,
      debug: false,
    },
    whitelistApi: {
      testnet: { usycUrl: usycTestApi, buidlUrl },
      mainnet: { usycUrl: usycApi, buidlUrl },
    },
    newsApi: service(buildSettings.newsApi, 'news'),
    reservesApi: {
      testnet: service(buildSettings.reservesTestApi, 'reserves-test'),
      mainnet: service(buildSettings.reservesApi, 'reserves'),
    },
    breachedPasswordsApi: service(buildSettings.breachedPasswordsApi, 'breached-passwords'),
  };
}
