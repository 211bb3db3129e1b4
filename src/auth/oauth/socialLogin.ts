/*
 * Opens the social login once, when the module loads, so that its importers share one instance.
 */
import { buildSettings } from '../../config/buildSettings';
import { openSocialLogin } from '../../platform/social-login/openSocialLogin';

export const socialLogin = openSocialLogin({
  webClientId: buildSettings.googleWebClientId,
  iosClientId: buildSettings.googleIosClientId,
});
