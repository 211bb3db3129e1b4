import { type ComponentProps, useContext, useState } from 'react';
import { Platform, Switch as PlatformSwitch } from 'react-native';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { theme } from '../theme/theme';

export type SwitchProps = ComponentProps<typeof PlatformSwitch> & {
  /** What a screen reader says: the text beside the switch */
  'aria-label': string;
  /**
   * True: `value` is only the initial state, and the switch keeps its own afterwards. False: it always shows `value`.
   */
  ignoreExternalValue?: boolean;
  isSmall?: boolean;
};

export function Switch({
  value,
  onValueChange,
  ignoreExternalValue = true,
  isSmall,
  'aria-label': name,
  ...props
}: SwitchProps) {
  const isCovered = useContext(CoveredContext);
  const [ownValue, setOwnValue] = useState(value ?? false);
  const showsOwner = !ignoreExternalValue && value !== undefined;
  return (
    <PlatformSwitch
      {...inBrowser}
      {...props}
      // Phones would never get an `aria-label`
      accessibilityLabel={name}
      value={showsOwner ? value : ownValue}
      onValueChange={(newValue) => {
        // Android's keyboards also reach what is covered. The switch then turns back
        if (isCovered) return;
        setOwnValue(newValue);
        return onValueChange?.(newValue);
      }}
    />
  );
}

const { primary, lightGray, darkGray } = theme.color;

const inBrowser = Platform.select({
  web: {
    trackColor: { true: primary[100], false: darkGray[10] },
    thumbColor: lightGray[0],
    activeThumbColor: lightGray[0],
    // Keeps the press from a `Pressable` around the switch
    onStartShouldSetResponder: () => true,
    onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
  },
  default: {},
});
