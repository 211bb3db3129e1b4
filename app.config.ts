import type { ConfigContext, ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';
import { buildSettings } from './src/config/buildSettings.ts';

const { exchangeHost, globalDomain, apiHost, asiaHost, testHost, updatesUrl } = buildSettings;

/** Whose mailed links open the app, and whose passkeys it uses. A server on a developer's machine can have neither. */
const domains = exchangeHost ? [] : [...new Set([globalDomain, apiHost, asiaHost, testHost])];

// Google sign-in on iOS comes back through a scheme of the build's own client id
const googleScheme = process.env.GOOGLE_IOS_URL_SCHEME;

// A file of the project, as `expo-updates codesigning:generate` makes it
const updatesCertificate = process.env.UPDATES_CERTIFICATE;
if (updatesUrl && !updatesCertificate) {
  throw new Error('Updates over the air run only if they are signed: name their certificate in UPDATES_CERTIFICATE');
}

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
  // An update fits the native code that it was made with, which only a new version may change
  runtimeVersion: { policy: 'appVersion' },
  updates: updatesUrl
    ? {
        url: updatesUrl,
        codeSigningCertificate: updatesCertificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        // The app asks by itself. If an update keeps it from starting, the phone looks for the next one.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : undefined,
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
