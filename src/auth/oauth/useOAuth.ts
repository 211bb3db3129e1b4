/*
 * Turns a provider's sign-in into a login at the exchange. loginOAuth gets an authorization code
 * from getAuthCode, trades it for a token inside securityKeyWrapper, and reduces the result to
 * success, tfaSetup or undefined. Undefined covers both a cancelled attempt and a failure that has
 * gone to a toast or to reportFailure. getAuthCode is also returned by itself, for callers that
 * need a code without logging in.
 */
import { useCallback } from 'react';
import { describeError, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { CANCELLED } from '../../session/actions/Confirmations';
import { isSecurityKeyRequirement } from '../../session/actions/isSecurityKeyRequirement';
import { useToast } from '../../store/toasts/useToast';
import { useSecurityKey } from '../SecurityKeyContext';
import type { OAuthLoginOutcome, OAuthProvider } from '../types';
import { useReportFailure } from '../useReportFailure';
import { socialLogin } from './socialLogin';

const providerNames = { google: 'Google', apple: 'Apple' };

/** Logs in with an Apple or Google account. */
export function useOAuth() {
  const client = useZolvantClient();
  const { securityKeyWrapper } = useSecurityKey();
  const { showToast } = useToast();
  const reportFailure = useReportFailure();

  /**
   * The authorization code of the provider's sign-in. Undefined if the user cancels, or if it fails and they have seen a
   * message.
   */
  const getAuthCode = useCallback(
    async (provider: OAuthProvider): Promise<string | undefined> => {
      try {
        // An empty code becomes undefined, so callers have a single value to test for.
        return (await socialLogin[provider].readCode()) || undefined;
      } catch (error) {
        console.info(`Sign-in with ${providerNames[provider]}: ${describeError(error)}`);
        void reportFailure(error);
        return undefined;
      }
    },
    [reportFailure],
  );

  const loginOAuth = useCallback(
    async (provider: OAuthProvider): Promise<OAuthLoginOutcome> => {
      // Returns undefined so that a branch can show its message and end the login in one
      // expression.
      const showError = (bottomText: string) => {
        showToast({ variant: 'error', bottomText });
        return undefined;
      };
      const authorization_code = await getAuthCode(provider);
      if (!authorization_code) return undefined;
      try {
        // The wrapper receives the method apart from its object, so it is bound to keep the client
        // as its receiver.
        const answer = await securityKeyWrapper(client.getOAuthToken.bind(client), [{ authorization_code, provider }]);
        // A key requirement can arrive as an answer and not as an error, so it is ruled out before
        // the token is read.
        const isLoggedIn = !isSecurityKeyRequirement(answer) && Boolean(answer?.access_token);
        return isLoggedIn ? { status: 'success' } : showError(t('loginModal.notification.loginFailure'));
      } catch (error) {
        console.info(`Login with ${providerNames[provider]}: ${describeError(error)}`);
        // Compared by identity and ahead of the other cases, so that a cancelled confirmation
        // shows no message.
        if (error === CANCELLED) return undefined;
        const refusal = isZolvantError(error) ? error : undefined;
        if (refusal?.message === 'security_key_setup_required') return { status: 'tfaSetup' };
        // Among the unauthorized refusals, only oauth_disabled has its own text. Any other reason
        // is presented as a missing account.
        if (refusal?.message === 'unauthorized') {
          return showError(
            errorReason(refusal) === 'oauth_disabled'
              ? t('common.oAuthError.oAuthDisabled', { 0: providerNames[provider] })
              : t('common.oAuthError.noAccountFound'),
          );
        }
        void reportFailure(error);
        return undefined;
      }
    },
    [client, getAuthCode, securityKeyWrapper, showToast, reportFailure],
  );

  return { getAuthCode, loginOAuth };
}
