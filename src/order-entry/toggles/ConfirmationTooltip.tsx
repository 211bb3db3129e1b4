/*
 * Shows a sheet that explains a flag and asks whether to apply it, with a switch to skip the
 * explanation next time. The switch position stays local until the user applies.
 */
import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { Switch } from '../../design-system/buttons/Switch';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

type Props = Omit<BottomSheetProps, 'children'> & {
  /** The initial value of the switch "Don't show again" */
  switchValue: boolean;
  /** Called before `onApply` when the user has moved the switch */
  onSwitch: () => void;
  /**
   * Has to close the sheet as well, since applying does not call `onDismiss`.
   */
  onApply: () => void;
};

/** Explains a flag before it is turned on. */
export const ConfirmationTooltip = ({ switchValue, onSwitch, onApply, onDismiss, ...sheet }: Props) => (
  <BottomSheet {...sheet} onDismiss={onDismiss} space={3}>
    <Choice {...{ switchValue, onSwitch, onApply, onDismiss }} />
  </BottomSheet>
);

function Choice({ switchValue, onSwitch, onApply, onDismiss }: Omit<Props, 'isOpen'>) {
  // `switchValue` is only the starting point; later changes of the prop do not move the switch.
  const [value, setValue] = useState(switchValue);
  const label = t('confirmationTooltip.dontShow');
  return (
    <>
      <HStack space={1}>
        <Switch isSmall aria-label={label} value={value} onValueChange={setValue} />
        <Typography>{label}</Typography>
      </HStack>
      <HStack space={2}>
        <Button variant="secondary" style={{ flex: 1 }} onPress={onDismiss}>
          {t('confirmationTooltip.cancel')}
        </Button>
        <Button
          style={{ flex: 1 }}
          testID="ConfirmationTooltip.apply"
          onPress={() => {
            // Reported on applying, so cancelling discards a moved switch. Moving it there and
            // back counts as no change: from false to true calls `onSwitch`, back to false does
            // not.
            if (value !== switchValue) onSwitch();
            onApply();
          }}
        >
          {t('confirmationTooltip.apply')}
        </Button>
      </HStack>
    </>
  );
}
