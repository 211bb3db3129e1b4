/*
 * Draws the field of a select: an optional label, a bordered box with the value or placeholder and
 * a chevron, and an error text below. It holds no state: the parent passes in whether the list is
 * open and reacts to `onOpen`. The size or variant picks a set of measures, while the disabled,
 * invalid and open flags pick the colours.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ErrorText } from '../form/ErrorText';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Icon } from '../press/Icon';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

export type SelectSize = 'default' | 'small' | 'xsmall';
export type SelectVariant = 'default' | 'tpslForm' | 'blockRfqLegCard';

/**
 * `variant` is left out of the inherited props because here it names a look of the field, not the
 * card style of `Pressable`. The remaining props are spread last onto the `Pressable`, so an
 * `onPress` among them replaces `onOpen`.
 */
export type BottomSheetSelectButtonProps = Omit<PressableProps, 'variant' | 'style' | 'children'> & {
  /**
   * Has no effect with the variant `blockRfqLegCard`, which brings its own measures.
   */
  size?: SelectSize;
  variant?: SelectVariant;
  value?: ReactNode;
  label?: string;
  placeholder?: string;
  onOpen?: () => void;
  isDisabled?: boolean;
  isInvalid?: boolean;
  /**
   * Appears only together with `isInvalid`.
   */
  errorText?: string;
  /** Whether the list is open */
  isActive?: boolean;
  /** Colour of the value while disabled */
  disabledColor?: string;
  /** Has no visible effect */
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
};

const { darkGray, lightGray, error } = theme.color;

/**
 * The text entries are `Typography` variants. `gap` separates the label and the error from the
 * box, `chevronGap` the value from the chevron. `as const` keeps the variant names as literal
 * types instead of plain strings.
 */
const sizes = {
  default: {
    box: { height: 40, paddingHorizontal: 16 },
    chevronGap: 16,
    gap: 8,
    label: 'body1SemiBold',
    value: 'body1',
    placeholder: 'body1',
    error: 'body1',
  },
  small: {
    box: { height: 30, paddingHorizontal: 12 },
    chevronGap: 8,
    gap: 4,
    label: 'body3SemiBold',
    value: 'body3SemiBold',
    placeholder: 'body3',
    error: 'body4',
  },
  xsmall: {
    box: { height: 24, paddingHorizontal: 8 },
    chevronGap: 4,
    gap: 6,
    label: 'body4SemiBold',
    value: 'body4SemiBold',
    placeholder: 'body4',
    error: 'helperText',
  },
} as const;

/** Three of them fit side by side, each with room for an expiry. */
const legCardSize = {
  ...sizes.small,
  box: { height: 30, paddingHorizontal: 6 },
  chevronGap: 4,
  label: 'helperTextSemiBold',
  value: 'body4SemiBold',
  placeholder: 'body4',
} as const;

/** The field that shows the selected option and opens the list. */
export function BottomSheetSelectButton({
  size = 'default',
  variant = 'default',
  value,
  label,
  placeholder,
  onOpen,
  isDisabled,
  isInvalid,
  errorText,
  isActive,
  disabledColor = darkGray[10],
  isSelected: _isSelected,
  style,
  ...props
}: BottomSheetSelectButtonProps) {
  const isLegCard = variant === 'blockRfqLegCard';
  const measures = isLegCard ? legCardSize : sizes[size];
  const isTpsl = variant === 'tpslForm';
  // The first state that applies wins, so an invalid field keeps its error border even while it is
  // disabled or open.
  const border = isInvalid ? error[200] : isDisabled ? darkGray[20] : isActive ? lightGray[80] : darkGray[10];
  // `disabledColor` doesn't reach the `tpslForm` variant, which has its own colour for a disabled
  // value and also keeps its chevron.
  const valueColor = isDisabled ? (isTpsl ? lightGray[200] : disabledColor) : lightGray[0];
  // A plain truthiness check would treat the number 0 as empty and show the placeholder instead.
  const hasValue = value !== undefined && value !== null && value !== '';

  return (
    <VStack style={style}>
      <Pressable role="button" aria-expanded={Boolean(isActive)} disabled={isDisabled} onPress={onOpen} {...props}>
        {label && (
          <Typography
            variant={measures.label}
            color={isDisabled ? darkGray[10] : lightGray[0]}
            style={{ marginBottom: measures.gap }}
          >
            {label}
          </Typography>
        )}
        <HStack
          justifyContent="space-between"
          style={[
            styles.box,
            measures.box,
            { borderColor: border, backgroundColor: isDisabled ? darkGray[60] : darkGray[200] },
          ]}
        >
          {hasValue || !placeholder ? (
            <Typography variant={measures.value} color={valueColor} numberOfLines={1} style={styles.text}>
              {value}
            </Typography>
          ) : (
            <Typography
              variant={measures.placeholder}
              color={isDisabled ? darkGray[10] : lightGray[300]}
              numberOfLines={1}
              style={styles.text}
            >
              {placeholder}
            </Typography>
          )}
          {(!isDisabled || isTpsl) && <Icon name="chevronDown" size={12} style={{ marginLeft: measures.chevronGap }} />}
        </HStack>
      </Pressable>
      {isInvalid && errorText && (
        <ErrorText variant={measures.error} style={{ marginTop: measures.gap }}>
          {errorText}
        </ErrorText>
      )}
    </VStack>
  );
}

/**
 * The border keeps its width in all states and only changes colour, so the box doesn't shift.
 * `flexShrink` lets a long value be cut to one line rather than push the chevron out.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 8, borderWidth: 1, borderStyle: 'solid' },
  text: { flexShrink: 1 },
});
