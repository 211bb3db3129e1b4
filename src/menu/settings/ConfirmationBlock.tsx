/*
 * Shows three switches for confirmation settings, which SettingSwitch reads and writes by name,
 * and under certain conditions one more entry that clears the progress of the guided tours.
 * Config, environment and user id are read only to decide whether that extra entry appears.
 */
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useSetting } from '../../config/useSetting';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { SettingSwitch } from './SettingSwitch';
import { SettingsBlock } from './SettingsBlock';

/** Which orders need a confirmation before they are sent. */
export function ConfirmationBlock() {
  // The entry needs three things at once: onboarding enabled, a testnet environment, and a user id
  // listed in developerIds.tours. A listed user on another environment doesn't see it.
  const { featureToggles, developerIds } = useConfig();
  const { isTestnet } = useEnvironment();
  const userId = useAppSelector(userIdSelector);
  // The progress itself isn't shown here, so only the setter is taken. An empty object stands for
  // no completed tours, like the '{}' that AppResetBlock writes straight to storage.
  const [, setCompletedTours] = useSetting('onboardingCompletionState');

  return (
    <SettingsBlock title={t('settings.confirmation.confirmationDialogs')} note={t('settings.confirmation.description')}>
      <SettingSwitch
        setting="orderConfirmationEnabled"
        title={t('settings.confirmation.orderConfirmationTitle')}
        description={t('settings.confirmation.orderConfirmationDescription')}
      />
      <SettingSwitch
        setting="deepIntoMarketConfirmationEnabled"
        title={t('settings.confirmation.deepExecutionTitle')}
        description={t('settings.confirmation.deepExecutionDescription')}
      />
      <SettingSwitch
        setting="triggerConfirmationEnabled"
        title={t('settings.confirmation.triggerTitle')}
        description={t('settings.confirmation.triggerDescription')}
      />
      {featureToggles.isOnboardingEnabled && isTestnet && developerIds.tours.includes(userId) && (
        <MenuItem title="Reset onboarding state" onPress={() => setCompletedTours({})} />
      )}
    </SettingsBlock>
  );
}
