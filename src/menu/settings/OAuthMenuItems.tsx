/*
 * Shows the Google and Apple logins of the account as two switches, or nothing if the feature is
 * off. Their values live in the store and are changed by a request to the exchange, so a switch
 * moves when the store does and not on the press itself.
 */
import { useConfig } from '../../config/ConfigContext';
import { MenuItemSwitch } from '../../design-system/menu/MenuItemSwitch';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { accountSettingsSelector, loadStatusSelector } from '../../store/selectors/userSelectors';
import { useUpdateAccountSetting } from './useUpdateAccountSetting';

/** Whether the user can log in with Google or Apple. */
export function OAuthMenuItems() {
  const { isOAuthEnabled } = useConfig().featureToggles;
  const { googleLogin, appleLogin } = useAppSelector(accountSettingsSelector);
  // Until the settings are loaded, both switches are off and disabled. A press negates the stored
  // value, so acting on an unloaded one could request the wrong change.
  const isKnown = useAppSelector((state) => loadStatusSelector(state, 'fetchAccountSettings') === 'loaded');
  const updateAccountSetting = useUpdateAccountSetting();
  // Comes after the hooks, as React needs them to run in the same order on each render.
  if (!isOAuthEnabled) return null;
  return (
    <>
      <MenuItemSwitch
        title={t('settings.account.googleLogin')}
        description={t('settings.account.googleLogin.description')}
        value={isKnown && googleLogin}
        disabled={!isKnown}
        onPress={() => updateAccountSetting('google_login', !googleLogin)}
        testID="setting-google_login"
      />
      <MenuItemSwitch
        title={t('settings.account.appleLogin')}
        description={t('settings.account.appleLogin.description')}
        value={isKnown && appleLogin}
        disabled={!isKnown}
        onPress={() => updateAccountSetting('apple_login', !appleLogin)}
        testID="setting-apple_login"
      />
    </>
  );
}
