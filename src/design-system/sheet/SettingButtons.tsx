import { StyleSheet, View } from 'react-native';
import { FocusKeepingView } from '../../platform/touch/FocusKeepingView';
import { Button, type ButtonProps } from '../buttons/Button';
import { theme } from '../theme/theme';

type SettingButtonsProps = Pick<ButtonProps, 'variant' | 'isDisabled' | 'subject' | 'onPressIn'> & {
  submitText: string;
  onSubmit: () => void;
  cancelText: string;
  onCancel: () => void;
  /** One above the other, for long texts */
  isStacked?: boolean;
};

/**
 * The buttons of a setting's sheet. A press doesn't close the keyboard, as the sheet would move away under the finger.
 */
export function SettingButtons({
  submitText,
  onSubmit,
  cancelText,
  onCancel,
  isStacked,
  ...submitProps
}: SettingButtonsProps) {
  const style = isStacked ? undefined : styles.half;
  const cancel = (
    <Button key="cancel" variant="secondary" onPress={onCancel} style={style} testID="setting.cancel">
      {cancelText}
    </Button>
  );
  const submit = (
    <Button key="submit" {...submitProps} onPress={onSubmit} style={style} testID="setting.submit">
      {submitText}
    </Button>
  );
  return (
    <FocusKeepingView>
      <View style={[styles.buttons, !isStacked && styles.row]}>{isStacked ? [submit, cancel] : [cancel, submit]}</View>
    </FocusKeepingView>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: theme.space(1) },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
});
