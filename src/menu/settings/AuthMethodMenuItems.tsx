/*
 * Builds the entries for the PIN and for biometrics, two settings that depend on each other.
 * Biometrics can be switched only while a PIN is enabled, and switching the PIN off takes
 * biometrics with it. Without a PIN, the first entry opens the PIN screen instead of flipping the
 * setting.
 */
import { useSetting } from '../../config/useSetting';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useBiometricAuth } from '../../platform/biometrics/useBiometricAuth';
import { useCanChangeLock } from '../../session/useCanChangeLock';
import { SettingSwitch } from './SettingSwitch';

/** The settings of the app's lock. */
export function AuthMethodMenuItems() {
  const navigation = useAppNavigation();
  const [isPinEnabled] = useSetting('pinEnabled');
  // Just the setter, as SettingSwitch reads the value itself. It runs before pinEnabled is set to
  // false, so biometrics doesn't outlast the PIN.
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');
  const { isSupported } = useBiometricAuth();
  const canChange = useCanChangeLock();
  const setPin = () => navigation.navigate(Screens.PinCode);

  return (
    <>
      {isPinEnabled ? (
        <SettingSwitch
          setting="pinEnabled"
          title={t('settings.account.pinAuthentication')}
          canChange={canChange}
          onSwitchOff={() => setIsBiometricAuthEnabled(false)}
        />
      ) : (
        <MenuItem title={t('settings.account.pinAuthentication')} onPress={setPin} testID="set-pin" />
      )}
      {isPinEnabled && <MenuItem title={t('settings.appSecurity.changePin')} onPress={setPin} testID="change-pin" />}
      <SettingSwitch
        setting="biometricAuthEnabled"
        title={t('settings.account.biometricAuthentication')}
        canChange={canChange}
        disabled={!isSupported || !isPinEnabled}
      />
    </>
  );
}
