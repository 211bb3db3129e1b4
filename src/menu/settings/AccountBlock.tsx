import { useConfig } from '../../config/ConfigContext';
import { useSetting } from '../../config/useSetting';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useBiometricAuth } from '../../platform/biometrics/useBiometricAuth';
import { OAuthMenuItem } from './OAuthMenuItem';
import { SettingSwitch } from './SettingSwitch';
import { SettingsBlock } from './SettingsBlock';

/** What keeps others out of the app and of the account. */
export function AccountBlock() {
  const { isOAuthEnabled } = useConfig().featureToggles;
  const navigation = useAppNavigation();
  const [isPinEnabled] = useSetting('pinEnabled');
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const { isSupported } = useBiometricAuth();
  const setPin = () => navigation.navigate(Screens.PinCode, { setPinCodeMode: true });

  return (
    <SettingsBlock title={t('settings.account.appSecurity')} note={t('settings.appSecurity.description')}>
      {isPinEnabled ? (
        <SettingSwitch
          setting="pinEnabled"
          title={t('settings.account.pinAuthentication')}
          onSwitchOff={() => setIsBiometricAuthEnabled(false)}
        />
      ) : (
        <MenuItem title={t('settings.account.pinAuthentication')} onPress={setPin} testID="set-pin" />
      )}
      {isPinEnabled && <MenuItem title={t('settings.appSecurity.changePin')} onPress={setPin} testID="change-pin" />}
      <SettingSwitch
        setting="biometricAuthEnabled"
        title={t('settings.account.biometricAuthentication')}
        disabled={!isSupported || !isPinEnabled}
      />
      {isOAuthEnabled && (
        <OAuthMenuItem
          setting="google_login"
          title={t('settings.account.googleLogin')}
          description={t('settings.account.googleLogin.description')}
        />
      )}
      {isOAuthEnabled && (
        <OAuthMenuItem
          setting="apple_login"
          title={t('settings.account.appleLogin')}
          description={t('settings.account.appleLogin.description')}
        />
      )}
    </SettingsBlock>
  );
}
