import { useCallback } from 'react';
import { describeError, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { isSecurityKeyRequirement } from '../../session/actions/isSecurityKeyRequirement';
import { useToast } from '../../store/toasts/useToast';
import { useSecurityKey } from '../SecurityKeyContext';
import type { OAuthLoginOutcome, OAuthProvider } from '../types';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { socialLogin } from './socialLogin';

const providerNames = { google: 'Google', apple: 'Apple' };

/** The authorization code of the provider's sign-in; undefined if the user cancels or it fails. */
export async function getAuthCode(provider: OAuthProvider): Promise<string | undefined> {
  try {
    return (await socialLogin[provider].readCode()) || undefined;
  } catch (error) {
    console.info(`Sign-in with ${providerNames[provider]}: ${describeError(error)}`);
    return undefined;
  }
}

/** Logs in with an Apple or Google account. */
export function useOAuth() {
  const client = useZolvantClient();
  const { securityKeyWrapper } = useSecurityKey();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();

  const loginOAuth = useCallback(
    async (provider: OAuthProvider): Promise<OAuthLoginOutcome> => {
      const showError = (bottomText: string) => {
        showToast({ variant: 'error', bottomText });
        return undefined;
      };
      const authorization_code = await getAuthCode(provider);
      if (!authorization_code) return undefined;
      try {
        const answer = await securityKeyWrapper(client.getOAuthToken.bind(client), [{ authorization_code, provider }]);
        if (isSecurityKeyRequirement(answer)) return showError(t('loginModal.notification.loginFailure'));
        return answer?.access_token ? { status: 'success' } : undefined;
      } catch (error) {
        console.info(`Login with ${providerNames[provider]}: ${describeError(error)}`);
        if (reportNetworkFailure(error) || !isZolvantError(error)) return undefined;
        if (error.message === 'security_key_setup_required') return { status: 'tfaSetup' };
        if (error.message !== 'unauthorized') return undefined;
        return showError(
          errorReason(error) === 'oauth_disabled'
            ? t('common.oAuthError.oAuthDisabled', { 0: providerNames[provider] })
            : t('common.oAuthError.noAccountFound'),
        );
      }
    },
    [client, securityKeyWrapper, showToast, reportNetworkFailure],
  );

  return { getAuthCode, loginOAuth };
}
