import { useState } from 'react';
import { Switch } from '../buttons/Switch';
import { MenuItem, type MenuItemProps } from './MenuItem';

export type MenuItemSwitchProps = Omit<MenuItemProps, 'value' | 'onPress' | 'RightComponent'> & {
  value: boolean;
  /** Changes the setting. When it returns a promise, the switch shows `value` again as soon as that settles. */
  onPress?: () => unknown;
};

/** A row whose switch flips at once and reports the press 100 ms later. */
export function MenuItemSwitch({ value, onPress, disabled, ...props }: MenuItemSwitchProps) {
  const [flipped, setFlipped] = useState<boolean>();
  const [lastValue, setLastValue] = useState(value);
  if (lastValue !== value) {
    setLastValue(value);
    setFlipped(undefined);
  }
  const isOn = flipped ?? value;

  const press = () => {
    if (disabled || !onPress) return;
    setFlipped(!isOn);
    const showValue = () => setFlipped(undefined);
    setTimeout(() => {
      const answer = onPress();
      if (answer instanceof Promise) answer.then(showValue, showValue);
    }, 100);
  };

  return (
    <MenuItem
      {...props}
      // As a single element, the row would hide its switch from VoiceOver
      accessible={false}
      disabled={disabled}
      RightComponent={
        <Switch
          isSmall
          ignoreExternalValue={false}
          disabled={disabled}
          value={isOn}
          onValueChange={press}
          aria-label={props.title}
        />
      }
    />
  );
}
