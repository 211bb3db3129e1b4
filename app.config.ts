import type { ConfigContext, ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';
import { buildSettings } from './src/config/buildSettings.ts';

const { exchangeHost, globalDomain, apiHost, asiaHost, testHost } = buildSettings;

/** Whose mailed links open the app, and whose passkeys it uses. A server on a developer's machine can have neither. */
const domains = exchangeHost ? [] : [...new Set([globalDomain, apiHost, asiaHost, testHost])];

// Google sign-in on iOS comes back through a scheme of the build's own client id
const googleScheme = process.env.GOOGLE_IOS_URL_SCHEME;

/**
 * When Android brings back an app that it had ended, it hands out the link or notification that once opened it again.
 * The app then has a saved state, or comes from the list of recent ones.
 */
const withFreshStart = (config: ExpoConfig) =>
  withMainActivity(config, (activity) => {
    const start = 'super.onCreate(null)';
    const { contents } = activity.modResults;
    if (!contents.includes(start)) throw new Error('The main activity has no start to add to');
    activity.modResults.contents = contents.replace(
      start,
      `val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
    ${start}`,
    );
    return activity;
  });

export default ({ config }: ConfigContext): Partial<ExpoConfig> => ({
  ...config,
  ios: {
    ...config.ios,
    associatedDomains: domains.flatMap((domain) => [`applinks:${domain}`, `webcredentials:${domain}`]),
  },
  android: {
    ...config.android,
    // Without it there are no push notifications
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // Mailed links name the front page. All others belong to the browser.
    intentFilters: domains.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host, path: '/' },
    })),
  },
  plugins: [
    ...(config.plugins ?? []),
    withFreshStart as unknown as string,
    ...(googleScheme
      ? [['@react-native-google-signin/google-signin', { iosUrlScheme: googleScheme }] as [string, object]]
      : []),
  ],
});
