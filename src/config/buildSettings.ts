// The settings of a build. Each variable is written out in full, because the bundler only replaces it then.

const globalDomain = process.env.EXPO_PUBLIC_GLOBAL_DOMAIN || 'zolvant.example';

export const buildSettings = {
  appEnv: process.env.EXPO_PUBLIC_APP_ENV,

  /**
   * Makes a build for demos and tests, which lets the page steer the app. One server then stands in for everything: a
   * host with its port, or "page" for the server of the web page. A real exchange is named by the hosts below.
   */
  exchangeHost: process.env.EXPO_PUBLIC_EXCHANGE_HOST,

  /** All other hosts belong to it by default, and the addresses of the exchange's own pages. */
  globalDomain,
  apiHost: process.env.EXPO_PUBLIC_API_HOST || `www.${globalDomain}`,
  asiaHost: process.env.EXPO_PUBLIC_ASIA_HOST || `asia.${globalDomain}`,
  testHost: process.env.EXPO_PUBLIC_TEST_HOST || `test.${globalDomain}`,
  /** Serves the page with the price chart. */
  chartHost: process.env.EXPO_PUBLIC_CHART_HOST || `chart.${globalDomain}`,

  /** "true" shows the combo books. They can't be traded from yet. */
  comboBooks: process.env.EXPO_PUBLIC_COMBO_BOOKS,

  /** Server for over-the-air updates, which are off without it. */
  updatesUrl: process.env.EXPO_PUBLIC_UPDATES_URL,

  // Services that the exchange runs beside its API. Without an address, "news" is expected at news.<globalDomain>, and
  // so on; in demos and tests at `exchangeHost`.
  landingPageApi: process.env.EXPO_PUBLIC_LANDING_PAGE_API,
  newsApi: process.env.EXPO_PUBLIC_NEWS_API,
  reservesApi: process.env.EXPO_PUBLIC_RESERVES_API,
  reservesTestApi: process.env.EXPO_PUBLIC_RESERVES_TEST_API,
  usycApi: process.env.EXPO_PUBLIC_USYC_API,
  usycTestApi: process.env.EXPO_PUBLIC_USYC_TEST_API,
  buidlApi: process.env.EXPO_PUBLIC_BUIDL_API,
  /** Knows passwords that have leaked. Nobody can sign up without it. */
  breachedPasswordsApi: process.env.EXPO_PUBLIC_BREACHED_PASSWORDS_API,

  /** The exchange's own news site. */
  newsSiteUrl: process.env.EXPO_PUBLIC_NEWS_SITE_URL || `https://insights.${globalDomain}`,
  publicUrl: process.env.EXPO_PUBLIC_PUBLIC_URL || `https://public.${globalDomain}`,
  helpCentreUrl: process.env.EXPO_PUBLIC_HELP_CENTRE_URL || `https://support.${globalDomain}`,
  appStoreUrl: process.env.EXPO_PUBLIC_APP_STORE_URL || 'https://appstore.example/zolvant',
  playStoreUrl: process.env.EXPO_PUBLIC_PLAY_STORE_URL || 'https://playstore.example/zolvant',
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || `support@${globalDomain}`,
  /** Opens a Telegram channel in Telegram's own app. */
  telegramAppUrl: process.env.EXPO_PUBLIC_TELEGRAM_APP_URL || 'tg://resolve',
  /** Base address of Telegram channels in the browser. */
  telegramUrl: process.env.EXPO_PUBLIC_TELEGRAM_URL || 'https://telegram.example',
  telegramChannels: {
    main: process.env.EXPO_PUBLIC_TELEGRAM_CHANNEL || 'zolvant',
    chinese: process.env.EXPO_PUBLIC_TELEGRAM_CHANNEL_ZH || 'zolvant_zh',
    spanish: process.env.EXPO_PUBLIC_TELEGRAM_CHANNEL_ES || 'zolvant_es',
    russian: process.env.EXPO_PUBLIC_TELEGRAM_CHANNEL_RU || 'zolvant_ru',
  },
  /** Where investors apply to hold USYC and BUIDL. */
  usycInvestorsUrl: process.env.EXPO_PUBLIC_USYC_INVESTORS_URL || 'https://usyc.example/investors',
  buidlInvestorsUrl: process.env.EXPO_PUBLIC_BUIDL_INVESTORS_URL || 'https://buidl.example/investors',
  /** Explains the format of the exchange's XRP addresses. */
  xAddressUrl: process.env.EXPO_PUBLIC_X_ADDRESS_URL || 'https://xrp.example/x-address',
  /** By default, an article on the exchange's website. */
  travelRuleUrl: process.env.EXPO_PUBLIC_TRAVEL_RULE_URL,
  complianceEmail: process.env.EXPO_PUBLIC_COMPLIANCE_EMAIL || `compliance@${globalDomain}`,

  // Comma-separated ids of users who see a developer tool in the menu or the settings
  pushTokenDevelopers: process.env.EXPO_PUBLIC_PUSH_TOKEN_DEVELOPERS || '',
  environmentDevelopers: process.env.EXPO_PUBLIC_ENVIRONMENT_DEVELOPERS || '',
  tourDevelopers: process.env.EXPO_PUBLIC_TOUR_DEVELOPERS || '',

  // Sign-in with Google needs these
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '',
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '',

  // Analytics, crash reports and push notifications are off without these
  analyticsToken: process.env.EXPO_PUBLIC_ANALYTICS_TOKEN || '',
  analyticsHost: process.env.EXPO_PUBLIC_ANALYTICS_HOST || `https://analytics.${globalDomain}`,
  crashReportsUrl: process.env.EXPO_PUBLIC_CRASH_REPORTS_URL || '',
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || '',
};

export type BuildSettings = typeof buildSettings;
