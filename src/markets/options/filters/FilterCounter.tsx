/*
 * Draws a number between a minus and a plus button. It keeps no state of its own: a press hands
 * the neighbouring number to `onChange`, and the shown number changes once the parent passes a new
 * `value`.
 */
import { StyleSheet } from 'react-native';
import { HStack, type StackProps } from '../../../design-system/layout/HStack';
import { Icon } from '../../../design-system/press/Icon';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';

type FilterCounterProps = Omit<StackProps, 'children'> & {
  /** A whole number, at least 1 */
  value: number;
  onChange: (value: number) => void;
  isDisabled: boolean;
};

const { darkGray, lightGray } = theme.color;

export function FilterCounter({ value, onChange, isDisabled, ...props }: FilterCounterProps) {
  // `next` is worked out while rendering, so at a value of 3 minus reports 2 and plus reports 4.
  // Minus is off at 1, which keeps the reported number from falling to 0; plus has no upper limit
  // here.
  const button = (name: 'minus' | 'plus', next: number, isOff: boolean) => (
    <Pressable
      role="button"
      aria-label={t(`FilterCounter.${name}`)}
      disabled={isOff}
      onPress={() => onChange(next)}
      style={[styles.button, isOff && styles.disabledButton]}
    >
      <Icon name={name} size={16} color={isOff ? darkGray[10] : lightGray[0]} />
    </Pressable>
  );
  return (
    <HStack space={1} {...props}>
      {button('minus', value - 1, isDisabled || value <= 1)}
      <Typography variant="subtitle1" color={isDisabled ? darkGray[10] : undefined} style={styles.value}>
        {value}
      </Typography>
      {button('plus', value + 1, isDisabled)}
    </HStack>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: darkGray[40],
  },
  disabledButton: { backgroundColor: darkGray[80] },
  value: { minWidth: 24, textAlign: 'center' },
});
