import { readFileSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';
import { buildSettings } from './src/config/buildSettings.ts';
import { type Language, SUPPORTED_LANGUAGES, toLanguageTag } from './src/i18n/languages.ts';

const { exchangeHost, globalDomain, apiHost, asiaHost, testHost, updatesUrl, googleIosClientId } = buildSettings;

/** Domains whose mailed links open the app, and whose passkeys it uses. A local exchange can have neither. */
const domains = exchangeHost ? [] : [...new Set([globalDomain, apiHost, asiaHost, testHost])];

// On iOS, Google sign-in returns to the app through a URL scheme that belongs to the build's client id
const googleScheme = googleIosClientId.split('.').reverse().join('.');

// Path of the certificate that `expo-updates codesigning:generate` has written, relative to this file
const updatesCertificate = process.env.UPDATES_CERTIFICATE;
if (updatesUrl && !updatesCertificate) {
  throw new Error('Updates over the air run only if they are signed: name their certificate in UPDATES_CERTIFICATE');
}

// Stores refuse a number that they have seen before
const buildNumber = process.env.BUILD_NUMBER || '1';

/** Why the app needs the camera and so on, as iOS says it when it asks the user. */
const prompts = (language: Language): Record<string, string> =>
  JSON.parse(readFileSync(new URL(`src/i18n/messages/${language}/ios-prompts.json`, import.meta.url), 'utf8'));

/**
 * Keeps an old link or notification from being followed again. Android delivers it once more when it restores an app
 * that it had ended: the activity then has a saved state, or was opened from the list of recent apps.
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
  locales: Object.fromEntries(
    SUPPORTED_LANGUAGES.map((language) => [toLanguageTag(language), { ios: prompts(language) }]),
  ),
  // An update only fits the native code that it was made for, which may only change with a new version
  runtimeVersion: { policy: 'appVersion' },
  updates: updatesUrl
    ? {
        url: updatesUrl,
        codeSigningCertificate: updatesCertificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        // The app checks for updates itself. If one keeps it from starting, the native side looks for the next one.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : undefined,
  ios: {
    ...config.ios,
    buildNumber,
    infoPlist: prompts('en'),
    associatedDomains: domains.flatMap((domain) => [`applinks:${domain}`, `webcredentials:${domain}`]),
  },
  android: {
    ...config.android,
    versionCode: Number(buildNumber),
    // Without it there are no push notifications
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // Mailed links lead to the front page. All other links open in the browser.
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
