import type { SettingName, SettingValue } from '../../config/settings';
import { useSetting } from '../../config/useSetting';
import { MenuItemSwitch, type MenuItemSwitchProps } from '../../design-system/menu/MenuItemSwitch';

type Flag = { [Name in SettingName]: SettingValue<Name> extends boolean ? Name : never }[SettingName];

type SettingSwitchProps = Omit<MenuItemSwitchProps, 'value' | 'onPress'> & {
  setting: Flag;
  /** Resolves to false if the setting must stay */
  canChange?: () => Promise<boolean>;
  /** Called before the setting changes */
  onSwitchOff?: () => void;
};

/** A switch for a setting of this device. */
export function SettingSwitch({ setting, canChange, onSwitchOff, ...props }: SettingSwitchProps) {
  const [isOn, setIsOn] = useSetting(setting);
  const change = async () => {
    if (canChange && !(await canChange())) return;
    if (isOn) onSwitchOff?.();
    setIsOn(!isOn);
  };
  return <MenuItemSwitch {...props} value={isOn} onPress={change} testID={`setting-${setting}`} />;
}
