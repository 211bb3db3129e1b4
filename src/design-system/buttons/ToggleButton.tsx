/*
 * Renders a small labelled switch that looks like a button and shows the state its parent passes.
 * Each variant has a base style and an active style layered over it, while the text and icon
 * colours come from a table. The caller's style and typography props are applied last and can
 * override these. The padding depends on window metrics read once, when the module loads.
 */
import { StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Icon, type IconName } from '../press/Icon';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

const { lightGray, darkGray } = theme.color;

/**
 * `_active` has no border colour, so an active toggle keeps the border it had.
 */
export const darkToggleButton = {
  color: lightGray[0],
  borderColor: darkGray[10],
  backgroundColor: darkGray[200],
  _active: { color: darkGray[200], backgroundColor: lightGray[20] },
  _disabled: { color: darkGray[10], borderColor: darkGray[60] },
};

export type ToggleButtonProps = Omit<PressableProps, 'variant' | 'children'> & {
  isActive?: boolean;
  /**
   * Called only if `onPress` is undefined. As its default value, it has to be destructured before
   * `onPress`.
   */
  onChange?: PressableProps['onPress'];
  label: string;
  /**
   * Decides the disabled look alone. For blocking presses, a `disabled` that is neither null nor
   * undefined takes precedence.
   */
  isDisabled?: boolean;
  variant?: 'default' | 'blockRfq';
  icon?: IconName;
  iconRight?: IconName;
  /**
   * Can replace the label's variant, colour and line limit, while its `style` is merged with the
   * label's.
   */
  typographyProps?: TypographyProps;
};

/** A controlled toggle: a press does nothing but call `onChange`. */
export function ToggleButton({
  isActive = false,
  onChange,
  onPress = onChange,
  label,
  isDisabled,
  disabled,
  variant = 'default',
  icon,
  iconRight,
  typographyProps,
  style,
  ...props
}: ToggleButtonProps) {
  const colors = darkToggleButton;
  // Also colours the label, unless `isDisabled` greys it.
  const iconColor = isActive ? colors._active.color : colors.color;
  // The disabled border is limited to the default variant, since a colour would make the
  // transparent border of `blockRfq` visible. The active style after it changes only the
  // background and leaves that border in place.
  return (
    <Pressable
      role="switch"
      aria-checked={isActive}
      {...props}
      onPress={onPress}
      disabled={disabled ?? isDisabled}
      style={[
        styles.toggle,
        variant === 'blockRfq' ? styles.blockRfq : styles.default,
        variant === 'default' && isDisabled && { borderColor: colors._disabled.borderColor },
        isActive && (variant === 'blockRfq' ? styles.blockRfqActive : styles.defaultActive),
        style,
      ]}
    >
      {icon && <Icon name={icon} size={16} color={iconColor} style={styles.icon} />}
      <Typography
        variant="helperTextSemiBold"
        color={isDisabled ? colors._disabled.color : iconColor}
        numberOfLines={1}
        {...typographyProps}
        style={[styles.label, typographyProps?.style]}
      >
        {label}
      </Typography>
      {iconRight && <Icon name={iconRight} size={18} color={iconColor} style={styles.iconRight} />}
    </Pressable>
  );
}

// Phones with a gesture bar are wider and have room for more padding
const hasBottomInset = !!initialWindowMetrics?.insets.bottom;

/**
 * Both variants have a border of 1, transparent in `blockRfq`, so they take the same space. A
 * bottom inset of 34 gives a padding of 12, while an inset of 0 or missing metrics give 10.
 */
const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 24,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'solid',
    paddingHorizontal: hasBottomInset ? 12 : 10,
  },
  default: { backgroundColor: darkToggleButton.backgroundColor, borderColor: darkToggleButton.borderColor },
  defaultActive: { backgroundColor: darkToggleButton._active.backgroundColor },
  blockRfq: { backgroundColor: darkGray[40], borderColor: 'transparent' },
  blockRfqActive: { backgroundColor: lightGray[0] },
  icon: { marginRight: 8 },
  iconRight: { marginLeft: 2 },
  label: { flexShrink: 1, textAlign: 'center' },
});
