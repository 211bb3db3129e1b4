/*
 * Offers two ways to log in one client, and both read the account summary once the exchange has
 * accepted the login. The password way fetches a challenge, answers it with the password and
 * second factor, and reports a failure in its result. The API key way rejects instead, and logs
 * out again if the key's rights fall short. The two share the stored key: a password login deletes
 * the one kept for the account, and a key login saves its own after the checks have passed.
 */
import { useCallback } from 'react';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { describeError, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { deleteApiKey, type StoredApiKey, saveApiKey } from '../../api-client/storage/storedApiKey';
import { useConfig } from '../../config/ConfigContext';
import { t } from '../../i18n/translate';
import { useToast } from '../../store/toasts/useToast';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { getPasskeyAuthorizationData } from '../passkeys/getPasskeyAuthorizationData';
import type { PasswordLogin, PasswordLoginResult } from '../types';
import { useReportNetworkFailure } from '../useReportNetworkFailure';
import { getUncheckedLoginError } from './getUncheckedLoginError';
import { parseScopesStringToObject } from './parseScopesStringToObject';
import { useClientLogin } from './useClientLogin';

/** 93 days. */
const SESSION_LIFETIME = 'expires:8035200';
/**
 * Counts as a missing scope only together with a reason that names `account:read`, see
 * `lacksAccountScope`.
 */
const FORBIDDEN = 13021;

const readSummary = (client: ZolvantClient) => client.getAccountSummaryByCurrency({ currency: 'BTC', extended: true });
type Summary = Awaited<ReturnType<typeof readSummary>>;

const lacksAccountScope = (error: unknown) =>
  isZolvantError(error) && error.code === FORBIDDEN && errorReason(error)?.includes('account:read');

/** Logs in the given client. */
export function useLogin(client: ZolvantClient) {
  const { loginByApiKey: tryApiKey } = useClientLogin(client);
  const { featureToggles } = useConfig();
  const { isApiKeyLimitedScopeLoginEnabled } = featureToggles;
  const analytics = useAnalytics();
  const { showToast } = useToast();
  const reportNetworkFailure = useReportNetworkFailure();

  /** Never rejects, and shows no messages itself. */
  const loginByPassword = useCallback(
    async ({ email, password, tfa, tfaMethod }: PasswordLogin): Promise<PasswordLoginResult> => {
      try {
        const hello = await client.loginHello({ email: email.trim(), lang: 'en' });
        const { type, challenge, lsk, I, N, g, s, B } = hello;
        if (!type) return { success: false };
        // A passkey signs in with data from the hello answer, so this can't run before
        // `loginHello`. If it throws, the login ends in the catch below like a failed request.
        const authorization_data = tfaMethod === 'passkey' ? await getPasskeyAuthorizationData(hello) : tfa.trim();
        // `challenge` and `lsk` go back as the hello gave them. Only the type `password` is sent
        // without the SRP values; any other type is answered as `srp`.
        const answer = await client.loginAuthenticate({
          authorization_data,
          challenge,
          password: password.trim(),
          lsk,
          scope: SESSION_LIFETIME,
          ...(type === 'password' ? { type } : { type: 'srp', I, N, g, s, B }),
        });
        if (!answer) return { success: false };
      } catch (error) {
        console.info(`Login with a password: ${describeError(error)}`);
        return { success: false, error };
      }
      analytics.trackEvent('user_logged_in_with_username');
      // The login already stands here, so a failed read of the account is only logged and the
      // result remains a success.
      try {
        // After a login with a password, the app no longer logs in by API key
        deleteApiKey((await readSummary(client)).id);
      } catch (error) {
        console.error(`Account after the login: ${describeError(error)}`);
      }
      return { success: true };
    },
    [client, analytics],
  );

  /**
   * Logs in with an API key and stores it, so that the app can log in again automatically. Resolves to undefined if the
   * account could not be read after the login. If the login fails, it shows the reason and rejects.
   */
  const loginByApiKey = useCallback(
    async ({ accessKey, accessSecret }: StoredApiKey): Promise<Summary | undefined> => {
      // Returning `never` adds nothing to the type of the `catch` callback below, which therefore
      // still gives a `Summary` or undefined.
      const fail = (failure: unknown, bottomText: string): never => {
        showToast({ variant: 'error', bottomText });
        throw failure;
      };
      const result = await tryApiKey({ accessKey, accessSecret });
      if (!result.success) {
        const { errorCode, errorMessage } = result;
        // A failure that `reportNetworkFailure` takes on rejects without a toast from here.
        if (reportNetworkFailure({ code: errorCode, message: errorMessage })) throw result;
        const lacksRights = errorMessage?.includes('permissions');
        // A text found for the code wins. Without one, a message containing "permissions" gives
        // `notEnoughPermissions`, and any other gives `apiLoginFailure`.
        const unread = errorCode && getUncheckedLoginError({ code: errorCode, message: errorMessage });
        return fail(
          result,
          unread || t(`login.notification.${lacksRights ? 'notEnoughPermissions' : 'apiLoginFailure'}`),
        );
      }

      const summary = await readSummary(client).catch(async (error: unknown) => {
        // The key has logged in but can't read the account, so the session is ended before
        // rejecting. Other errors leave the session open and `summary` undefined.
        if (lacksAccountScope(error)) {
          await client.logout();
          return fail(error, t('login.notification.minimumScope'));
        }
        console.error(`Account after the login: ${describeError(error)}`);
      });
      const { account, trade, wallet } = parseScopesStringToObject(client.getScopeStringFromAuthData() ?? '');
      analytics.trackEvent('user_logged_in_with_api_key');
      // With `account` and `trade` at `read_write` but `wallet` at `read`, this is false, and the
      // key is turned away unless limited scopes are enabled.
      const hasAllRights = [account, trade, wallet].every((right) => right === 'read_write');
      if (!isApiKeyLimitedScopeLoginEnabled && !hasAllRights) {
        await client.logout();
        return fail(new Error('permissions'), t('login.notification.notEnoughPermissions'));
      }
      // The key is stored under the account's id, so it can't be saved without a summary. Coming
      // last, this keeps rejected keys out of the storage.
      if (summary) saveApiKey(summary.id, { accessKey, accessSecret });
      return summary;
    },
    [client, tryApiKey, isApiKeyLimitedScopeLoginEnabled, analytics, showToast, reportNetworkFailure],
  );

  return { loginByPassword, loginByApiKey };
}
