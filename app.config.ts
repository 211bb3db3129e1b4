import type { ConfigContext, ExpoConfig } from 'expo/config';

// Google sign-in on iOS comes back through a scheme of the build's own client id
const googleScheme = process.env.GOOGLE_IOS_URL_SCHEME;

export default ({ config }: ConfigContext): Partial<ExpoConfig> => ({
  ...config,
  plugins: [
    ...(config.plugins ?? []),
    ...(googleScheme
      ? [['@react-native-google-signin/google-signin', { iosUrlScheme: googleScheme }] as [string, object]]
      : []),
  ],
});
