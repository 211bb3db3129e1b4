/*
 * Draws a label above a pressable box that shows a value or a placeholder next to a caret. It
 * keeps no selection of its own: the value comes in through props, `valueRenderer` turns it into
 * content, and a tap only goes out through `onPress`. The state flags choose the colours, and
 * props not named here go to the outer stack.
 */
import type { ReactNode } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { StackProps } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Icon } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { isText } from '../text/isText';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

type CustomSelectProps<Value> = Omit<StackProps, 'children'> & {
  value?: Value;
  /** Renders the value. Required where there may be one. */
  valueRenderer?: (value: NonNullable<Value>) => ReactNode;
  placeholder?: ReactNode;
  /** Also called while disabled: the parent decides what a tap does */
  onPress?: () => void;
  label?: string;
  size?: keyof typeof sizes;
  isInvalid?: boolean;
  isDisabled?: boolean;
  isActive?: boolean;
  withoutBorders?: boolean;
  withoutBackgroundColor?: boolean;
  /**
   * Styles the box, not the outer stack. It comes last in the style list, so it overrides the
   * size, background and border.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

const { darkGray, lightGray, error } = theme.color;

/**
 * Applied after `styles.box`, so `large` replaces its vertical padding of 10 with 6, while the
 * other sizes keep 10.
 */
const sizes = {
  default: { height: 40, paddingHorizontal: 14 },
  small: { height: 36, paddingHorizontal: 14 },
  xsmall: { height: 36, paddingHorizontal: 10 },
  options: { height: 42, paddingHorizontal: 10 },
  // Grows with its value
  large: { minHeight: 48, paddingHorizontal: 14, paddingVertical: 6 },
};

/** Looks like a select field but only reports the tap, for choices that have their own sheet. */
export function CustomSelect<Value>({
  value,
  valueRenderer,
  placeholder,
  onPress,
  label,
  size = 'default',
  isInvalid,
  isDisabled,
  isActive,
  withoutBorders,
  withoutBackgroundColor,
  containerStyle,
  ...props
}: CustomSelectProps<Value>) {
  const color = isDisabled ? darkGray[10] : lightGray[0];
  // The first matching state wins: a field that is both invalid and disabled gets the error
  // border.
  const borderColor = isInvalid ? error[200] : isDisabled ? darkGray[60] : isActive ? darkGray[200] : darkGray[10];
  // Any falsy value counts as no choice, so 0 or an empty string shows the placeholder. Without a
  // `valueRenderer`, a value leaves the box empty except for the caret.
  const content = value ? valueRenderer?.(value) : placeholder;
  return (
    <VStack {...props}>
      {label && (
        <Typography variant={size === 'small' ? 'helperText' : 'body1SemiBold'} color={color} style={styles.label}>
          {label}
        </Typography>
      )}
      <Pressable
        role="button"
        onPress={() => {
          // The keyboard is dismissed on every tap, even when no `onPress` is given.
          onPress?.();
          Keyboard.dismiss();
        }}
        style={[
          styles.box,
          sizes[size],
          !withoutBackgroundColor && { backgroundColor: darkGray[isDisabled ? 100 : 200] },
          !withoutBorders && [styles.border, { borderColor }],
          containerStyle,
        ]}
      >
        <VStack style={styles.content}>
          {isText(content) ? <Typography color={value ? color : lightGray[200]}>{content}</Typography> : content}
        </VStack>
        <Icon name="caretDown" size={22} color={color} />
      </Pressable>
    </VStack>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 4 },
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10 },
  border: { borderRadius: 8, borderWidth: 1 },
  content: { flexShrink: 1 },
});
