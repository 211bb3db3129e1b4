/*
 * Renders a button whose colours come from a table, by variant and state. The component picks a
 * variant's base or disabled colours, then layers size, outline, pressed colour and the caller's
 * style in that order, so that later ones win. Its only state is the pressed flag. Text children
 * are wrapped in a label, and other children are rendered as given.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '../press/Icon';
import { Pressable, type PressableProps } from '../press/Pressable';
import { isText } from '../text/isText';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';

const { primary, error, attention, success, lightGray, darkGray } = theme.color;

/**
 * Shared by the variants. `primaryTinted` copies it to change the icon colour, so the shared
 * object stays as it is.
 */
const disabledColors = { backgroundColor: lightGray[200], color: darkGray[20], iconColor: darkGray[20] };

/**
 * `_pressed` is layered over the base colours and needs only what changes, here the background.
 * `_disabled` is used instead of the base colours, so it has to name all three.
 */
export const colorsDark = {
  primary: {
    backgroundColor: primary[100],
    color: darkGray[200],
    iconColor: darkGray[200],
    _pressed: { backgroundColor: primary[80] },
    _disabled: disabledColors,
  },
  primaryTinted: {
    backgroundColor: primary[10],
    color: darkGray[200],
    iconColor: darkGray[200],
    _pressed: { backgroundColor: primary[20] },
    _disabled: { ...disabledColors, iconColor: darkGray[10] },
  },
  secondary: {
    backgroundColor: darkGray[40],
    color: lightGray[0],
    iconColor: lightGray[0],
    _pressed: { backgroundColor: darkGray[80] },
    _disabled: disabledColors,
  },
  error: {
    backgroundColor: error[200],
    color: darkGray[200],
    iconColor: darkGray[200],
    _pressed: { backgroundColor: error[100] },
    _disabled: disabledColors,
  },
  attention: {
    backgroundColor: attention[200],
    color: darkGray[200],
    iconColor: darkGray[200],
    _pressed: { backgroundColor: attention[100] },
    _disabled: disabledColors,
  },
  success: {
    backgroundColor: success[200],
    color: darkGray[200],
    iconColor: darkGray[200],
    _pressed: { backgroundColor: success[100] },
    _disabled: disabledColors,
  },
};

/**
 * The `variant` of `Pressable` is left out because the name is used here for the colours.
 */
export type ButtonProps = Omit<PressableProps, 'variant'> & {
  /**
   * Follows the table: a new entry in `colorsDark` is a new variant.
   */
  variant?: keyof typeof colorsDark;
  /**
   * `outlined` turns the variant's background colour into the border colour and leaves the inside
   * transparent. A press still fills it, because the pressed background is applied later.
   */
  type?: 'default' | 'outlined';
  small?: boolean;
  /**
   * If both sizes are set, `small` is applied last: the vertical padding is 8, while the
   * horizontal padding of 10 from `xsmall` stays.
   */
  xsmall?: boolean;
  typographyVariant?: TypographyVariant;
  icon?: IconName;
  /** Blocks presses and greys the button out. `disabled` only blocks them. */
  isDisabled?: boolean;
};

export function Button({
  variant = 'primary',
  type = 'default',
  small,
  xsmall,
  children,
  typographyVariant = 'h6',
  icon,
  isDisabled,
  disabled,
  style,
  onPressIn,
  ...props
}: ButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  const colors = colorsDark[variant];
  const { color, iconColor, backgroundColor } = isDisabled ? colors._disabled : colors;
  const isOutlined = type === 'outlined';

  return (
    <Pressable
      role="button"
      // Replace the dimming of `Pressable`: a pressed button changes its colour instead
      onPressIn={(event) => {
        setIsPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={() => setIsPressed(false)}
      {...props}
      // A null `disabled` counts as not given
      disabled={disabled ?? isDisabled}
      style={[
        styles.button,
        xsmall && styles.xsmall,
        small && styles.small,
        isOutlined ? [styles.outlined, { borderColor: colors.backgroundColor }] : { backgroundColor },
        isPressed && colors._pressed,
        style,
      ]}
    >
      {icon && <Icon name={icon} size={small ? 16 : 24} color={iconColor} style={styles.icon} />}
      {isText(children) ? (
        <Typography variant={typographyVariant} color={color} style={styles.label}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </Pressable>
  );
}

/**
 * `flexShrink` lets a long label wrap beside the icon. React Native doesn't shrink a child by
 * default, so the text could run out of the row. `small` sets no horizontal padding and keeps the
 * 16 of `button`.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  xsmall: { paddingVertical: 4, paddingHorizontal: 10 },
  small: { paddingVertical: 8 },
  outlined: { backgroundColor: 'transparent', borderWidth: 1, borderStyle: 'solid' },
  icon: { marginRight: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
