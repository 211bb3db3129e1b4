/*
 * Defines the calls for registration, security keys, API keys and devices as tables, from the name
 * used in the app to a method of the exchange. Most rows only pass the method name to a helper
 * from rows.ts, with the types of parameters and answer where they are known. A row made with
 * `own` lists the methods it may send and gives a function that takes the connection first and the
 * arguments of the call second. Such a function can chain requests, as `register` does, or choose
 * between methods.
 */
import { calcSaltAndVerifier, type SrpGroup } from '../auth/srp.ts';
import type {
  AccessLogEntry,
  SecurityKeyActivationData,
  SecurityKeyRecord,
  TrustedDeviceRecord,
} from '../types/security.ts';
import { ask, askList, call, callWithSecurityKey, own, post, send } from './rows.ts';

/**
 * Everything but the password goes out with the first request of `register`; the email is sent a
 * second time with the final one.
 */
export type Registration = {
  username: string;
  email: string;
  password: string;
  country: string;
  lang: string;
  affiliate: string;
  referrer: string;
};

/**
 * The part of an answer that `calcSaltAndVerifier` needs, together with the password, to make a
 * salt and a verifier.
 */
type SrpIdentity = SrpGroup & { I: string };

/** Salt and verifier of a new password. The password itself is never sent. */
type NewPassword = { s: string; V: string; code: string };

/**
 * `register` runs both steps of a registration itself. `registerInitial` and `registerFinal` offer
 * the same two requests one at a time, for a caller that makes the salt and verifier on its own;
 * it must then pass on the `code` from the first answer.
 */
export const registrationCalls = {
  register: own(
    ['public/register', 'public/final_register'],
    (connection) =>
      async ({ password, ...registration }: Registration) => {
        // Taking the password out of the parameters above keeps it out of `registration`, and so
        // out of this request. The answer has to come first, because the final request needs its
        // `code` and the verifier is calculated from its values. If this request rejects, the
        // final one is never sent.
        const { code, N, g, I } = await send<SrpIdentity & { code: string }>(
          connection,
          'public/register',
          registration,
        );
        // In SRP, the verifier lets the server check the password at a later login without ever
        // receiving it. The source of random bytes comes from the connection, so a test can supply
        // its own.
        const { salt, verifier } = calcSaltAndVerifier({ N, g, I, password }, connection.randomBytes);
        return send(connection, 'public/final_register', { s: salt, V: verifier, code, email: registration.email });
      },
  ),
  registerInitial: call<Omit<Registration, 'password'>, SrpIdentity & { code: string }>('public/register'),
  registerFinal: call<NewPassword & { email: string }>('public/final_register'),
  register_deprecated: call('public/register'),
  askForPasswordReset: call<{ email: string }>('public/ask_for_password_reset'),
  resetPasswordCodeValidation: call<{ code: string }, SrpIdentity & { valid: boolean }>(
    'public/reset_password_code_validation',
  ),
  resetPassword: callWithSecurityKey<NewPassword>('public/reset_password'),
  resetPassword_deprecated: call('public/reset_password'),
  activateAccount: call<{ code: string }>('public/activate_account'),
  resendActivationMail: call('public/resend_activation_mail'),
  deleteAccountRequest: ask('private/request_account_removal'),
  deleteAccount: call('private/remove_account'),
  lockAccountCodeValidation: call('public/lock_account_code_validation'),
  lockAccount: call('public/lock_account'),
  confirmSecurityKeysReset: call('public/confirm_security_keys_reset'),
  cancelSecurityKeysReset: call('public/cancel_security_keys_reset'),
};

/** Without `activateSecurityKey` and `changePassword`: they return new tokens, so the connection handles them. */
export const securityKeyCalls = {
  /** With a `provider`, for a registration through Apple or Google, where nobody is logged in yet. */
  getSecurityKeysActivationData: own(
    ['public/get_security_key_activation_data_for_oauth_registration', 'private/get_security_key_activation_data'],
    (connection) => (params: { type: string; name: string; provider?: string; authorization_code?: string }) =>
      send<SecurityKeyActivationData>(
        connection,
        params.provider
          ? 'public/get_security_key_activation_data_for_oauth_registration'
          : 'private/get_security_key_activation_data',
        params,
      ),
  ),
  getSecurityKeyStatus: ask('private/get_security_keys_status'),
  listSecurityKeys: askList<SecurityKeyRecord>('private/list_security_keys'),
  deactivateSecurityKey: callWithSecurityKey<{ key_id: number }>('private/deactivate_security_key'),
  changeSecurityKeyAssignment: call('private/change_security_key_assignment'),
  changeSecurityKeyMode: call('private/change_security_key_mode'),
  disableSecurityKeysForSubaccount: call('private/disable_security_keys_for_subaccount'),
  getSecurityKeysResetData: call('private/get_security_keys_reset_data'),
};

/**
 * Rows without type arguments declare no types of their own here. To add them to a `call`, give
 * the parameters first and the answer second, as `registerInitial` does. `checkApp` is the only
 * row of this table made with `post`, and it takes a path with a leading slash.
 */
export const apiKeyCalls = {
  listApiKeys: call('private/list_api_keys'),
  createApiKey: call('private/create_api_key'),
  editApiKey: call('private/edit_api_key'),
  changeApiKeyName: call('private/change_api_key_name'),
  changeScopeInApiKey: call('private/change_scope_in_api_key'),
  enableApiKey: call('private/enable_api_key'),
  disableApiKey: call('private/disable_api_key'),
  resetApiKey: call('private/reset_api_key'),
  removeApiKey: call('private/remove_api_key'),
  getAuthorizedApps: ask('private/get_authorized_apps'),
  revokeAccess: call('private/revoke_access'),
  setAppKeyState: call('private/set_app_key_state'),
  editAppKey: call('private/edit_app_key'),
  setAppKeyScope: call('private/set_app_key_scope'),
  authorizeApp: call('private/authorize_app'),
  checkApp: post('/private/check_app'),
  getCancelOnDisconnect: call('private/get_cancel_on_disconnect'),
  enableCancelOnDisconnect: call('private/enable_cancel_on_disconnect'),
  disableCancelOnDisconnect: call('private/disable_cancel_on_disconnect'),
};

/**
 * `getAccessLog` may be called without parameters and finds its entries under `data`. For `ask`,
 * the single type argument is the answer, as there are no parameters to describe. `swapAuth` sends
 * an empty record and takes only `suppressError`, so its caller decides whether a failure is also
 * reported to `onRequestError`.
 */
export const deviceCalls = {
  getAccessLog: call<Record<string, unknown> | undefined, { data: AccessLogEntry[] }>('private/get_access_log'),
  /** Returns the devices by their ids. */
  getRememberedSecureDevices: ask<Record<string, TrustedDeviceRecord>>('/private/get_remembered_secure_devices'),
  forgetSecureDevices: call<{ device: string }>('/private/forget_secure_devices'),
  getImpersonateSettings: ask('private/get_impersonate_settings'),
  setImpersonateSettings: call('private/set_impersonate_settings'),
  swapAuth: own(
    ['private/swap_auth'],
    (connection) => (suppressError: boolean) => send(connection, 'private/swap_auth', {}, { suppressError }),
  ),
};
