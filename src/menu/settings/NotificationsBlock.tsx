/*
 * Shows one switch for order notifications and one for trade notifications, and clears toasts
 * already on display when either is turned off.
 */
import { t } from '../../i18n/translate';
import { useAppDispatch } from '../../store/hooks';
import { removeAllToasts } from '../../store/toasts/toastsSlice';
import { SettingSwitch } from './SettingSwitch';
import { SettingsBlock } from './SettingsBlock';

/** Whether the app shows notifications about orders and trades. */
export function NotificationsBlock() {
  const dispatch = useAppDispatch();
  // Shared by both switches, so turning off one kind also clears toasts of the other. Persistent
  // toasts stay, and switching on removes nothing, since SettingSwitch calls this only when the
  // setting was on.
  const removeToasts = () => dispatch(removeAllToasts());
  return (
    <SettingsBlock title={t('settings.notifications.title')} note={t('settings.notifications.info')}>
      <SettingSwitch
        setting="orderNotificationsEnabled"
        title={t('settings.notifications.orderTitle')}
        description={t('settings.notifications.orderDescription')}
        onSwitchOff={removeToasts}
      />
      <SettingSwitch
        setting="tradeNotificationsEnabled"
        title={t('settings.notifications.tradeTitle')}
        description={t('settings.notifications.tradeDescription')}
        onSwitchOff={removeToasts}
      />
    </SettingsBlock>
  );
}
