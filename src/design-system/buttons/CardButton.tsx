/*
 * Renders a narrow card with an icon, or else a count, above a label. The caller's props can
 * replace the pressed style but not the card variant, because they are spread between the two.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

export type CardButtonProps = Omit<PressableProps, 'variant' | 'children'> & {
  label: string;
  /** Shows when there is no icon */
  count?: string;
  /**
   * A rendered element, not a component type.
   */
  IconComponent?: ReactNode;
  /**
   * Can replace the label's variant and colour, while its `style` is added to the label's own.
   */
  labelProps?: TypographyProps;
};

/** Too long for the narrow column that wraps labels of several words */
const LONG_WORD = /\S{8}/;

/**
 * A run of eight characters without a space lifts the label's limit of 55: "Withdraw" may use the
 * full width, while "Stop loss" wraps within 55.
 */
export function CardButton({ label, count, IconComponent, labelProps, style, ...props }: CardButtonProps) {
  return (
    <Pressable role="button" _pressed={styles.pressed} {...props} variant="card" style={[styles.card, style]}>
      {IconComponent ? (
        <View style={styles.icon}>{IconComponent}</View>
      ) : (
        count && <Typography variant="h4">{count}</Typography>
      )}
      <Typography
        variant="helperText"
        color={theme.color.lightGray[80]}
        {...labelProps}
        style={[
          styles.label,
          LONG_WORD.test(label) && styles.wideLabel,
          IconComponent ? styles.labelBelowIcon : undefined,
          labelProps?.style,
        ]}
      >
        {label}
      </Typography>
      <View />
    </Pressable>
  );
}

/**
 * `labelBelowIcon` has to be applied after `label`, whose top margin of 4 it raises to 8.
 */
const styles = StyleSheet.create({
  card: { width: 74, minHeight: 68, paddingHorizontal: 4, backgroundColor: theme.color.darkGray[60] },
  pressed: { opacity: 0.5 },
  icon: { marginTop: 8 },
  label: { textAlign: 'center', lineHeight: 15, maxWidth: 55, marginTop: 4 },
  wideLabel: { maxWidth: '100%' },
  labelBelowIcon: { marginTop: 8 },
});
