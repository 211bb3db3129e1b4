/*
 * Shows one login provider of the account as a switch, reading its state from the store and
 * sending changes through useUpdateAccountSetting.
 */
import { MenuItemSwitch, type MenuItemSwitchProps } from '../../design-system/menu/MenuItemSwitch';
import { useAppSelector } from '../../store/hooks';
import { accountSettingsSelector } from '../../store/selectors/userSelectors';
import { useUpdateAccountSetting } from './useUpdateAccountSetting';

/**
 * The value and the press handler come from the account, so callers can't pass their own.
 */
type OAuthMenuItemProps = Omit<MenuItemSwitchProps, 'value' | 'onPress'> & {
  setting: 'google_login' | 'apple_login';
};

/** Whether the account can be entered with one of another company. */
export function OAuthMenuItem({ setting, ...props }: OAuthMenuItemProps) {
  const { googleLogin, appleLogin } = useAppSelector(accountSettingsSelector);
  const updateAccountSetting = useUpdateAccountSetting();
  // No local copy is kept: with google_login on, a press requests false, and the switch follows
  // the store.
  const isOn = setting === 'google_login' ? googleLogin : appleLogin;
  return (
    <MenuItemSwitch
      {...props}
      value={isOn}
      onPress={() => updateAccountSetting(setting, !isOn)}
      testID={`setting-${setting}`}
    />
  );
}
