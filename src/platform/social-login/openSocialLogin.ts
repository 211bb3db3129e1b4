import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import { Platform } from 'react-native';
import type { GoogleIds, SocialLogin } from './SocialLogin.types';

const isCancelled = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error && error.code === 'ERR_REQUEST_CANCELED';

export function openSocialLogin({ webClientId, iosClientId }: GoogleIds): SocialLogin {
  const hasGoogle = Boolean(webClientId && (iosClientId || Platform.OS !== 'ios'));
  // Offline access gives a single-use code, with which the exchange fetches the user's e-mail address itself
  if (hasGoogle) {
    GoogleSignin.configure({ webClientId, iosClientId, offlineAccess: true, forceCodeForRefreshToken: true });
  }
  return {
    apple: {
      isAvailable: isAvailableAsync,
      readCode: async () => {
        const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
        try {
          return (await signInAsync({ requestedScopes })).authorizationCode;
        } catch (error) {
          if (isCancelled(error)) return null;
          throw error;
        }
      },
    },
    google: {
      // Otherwise phones with outdated Play services open a dialog about them
      isAvailable: async () => hasGoogle && GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }),
      readCode: async () => {
        const silent = await GoogleSignin.signInSilently();
        return silent.data?.serverAuthCode || (await GoogleSignin.signIn()).data?.serverAuthCode;
      },
    },
  };
}
