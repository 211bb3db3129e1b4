/*
 * Wraps a `TextInput` in a bordered box with an optional title and side elements, and animates the
 * border with the focus. One settings object serves both the plain field and the one for bottom
 * sheets, so they behave alike. The same internal ref serves the caller, presses around the field
 * and the order of the surrounding `Form`. Focus and blur events pass through here first, and only
 * reach the caller in pairs.
 */
import { type ComponentProps, type ComponentRef, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  type BlurEvent,
  type FocusEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputSelectionChangeEvent,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { noteSelection } from '../../platform/keyboard/caret';
import { focusField } from '../../platform/touch/focusField';
import { useFieldOrder } from '../form/useFieldOrder';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Pressable } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { normalizeFontSize } from '../theme/normalizeFontSize';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';
import { SheetTextInput } from './SheetTextInput';

export type InputRef = ComponentRef<typeof TextInput>;

export type InputProps = Omit<ComponentProps<typeof TextInput>, 'ref'> & {
  /** Reaches the text field */
  ref?: Ref<InputRef>;
  label?: string;
  labelVariant?: TypographyVariant;
  titleRightElement?: ReactNode;
  leftElement?: ReactNode;
  rightElement?: ReactNode;
  /**
   * Colours the border as an error, whether or not the field has the focus.
   */
  isInvalid?: boolean;
  /**
   * Greys the field out and makes it read-only. An explicit `editable` takes precedence for the
   * second part.
   */
  isDisabled?: boolean;
  /** Keeps the normal colours of text, title and border while disabled */
  noDisableStyle?: boolean;
  /**
   * Both special variants use compact text. "tpsl" also recolours the title, and "blockRfqLegCard"
   * gives the box a fixed height.
   */
  variant?: 'default' | 'tpsl' | 'blockRfqLegCard';
  /**
   * "small" only changes the default title variant, while "xsmall" changes the text, the padding
   * and the space under the title.
   */
  size?: 'default' | 'small' | 'xsmall';
  borderColor?: string;
  /** For fields inside a bottom sheet, which then makes room for the keyboard */
  useBottomSheetInput?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
};

const { darkGray, lightGray, primary, error } = theme.color;

const FOCUS_DURATION_MS = 300;

/**
 * Some defaults build on other props, so `size`, `label` and `isDisabled` must stay ahead of the
 * defaults that read them.
 */
export function Input({
  ref,
  label,
  size = 'default',
  labelVariant = size === 'small' ? 'body3SemiBold' : 'body1SemiBold',
  titleRightElement,
  leftElement,
  rightElement,
  isInvalid,
  isDisabled,
  noDisableStyle,
  variant = 'default',
  borderColor = darkGray[10],
  useBottomSheetInput,
  containerStyle,
  inputContainerStyle,
  accessibilityLabel = label,
  editable = !isDisabled,
  style,
  onFocus,
  onBlur,
  onSelectionChange,
  ...props
}: InputProps) {
  const field = useRef<InputRef>(null);
  // Hands the caller the same element that is used here. Without a dependency list it runs after
  // each render, so it also follows a switch between the two kinds of field.
  useImperativeHandle<InputRef | null, InputRef | null>(ref, () => field.current);
  // Fields that can't be edited are left out, so Enter skips them. So are multiline ones, where
  // Enter starts a new line.
  const order = useFieldOrder(field, editable && !props.multiline);

  // Doesn't affect the background of the box, which turns grey with `isDisabled` alone.
  const looksDisabled = isDisabled && !noDisableStyle;
  const isTpsl = variant === 'tpsl';
  const isLegCard = variant === 'blockRfqLegCard';
  const isXsmall = size === 'xsmall';

  // Kept apart from `focus`, which passes through values between 0 and 1 while animating and so
  // can't tell whether the field has the focus.
  const hasFocus = useRef(false);
  const focus = useSharedValue(0);
  const restingColor = looksDisabled ? darkGray[20] : borderColor;
  // An error wins over the focus colour and shows without a transition. Otherwise the colour is
  // mixed: at 0.5 it is halfway between resting and focused.
  const border = useAnimatedStyle(() => ({
    borderColor: isInvalid ? error[200] : interpolateColor(focus.value, [0, 1], [restingColor, primary[200]]),
  }));
  // The animation starts from the current value, so a quick blur turns the border back from
  // wherever it was.
  const setFocused = (isFocused: boolean) => {
    hasFocus.current = isFocused;
    focus.value = withTiming(isFocused ? 1 : 0, { duration: FOCUS_DURATION_MS });
  };

  // The order matters. `props` come after `order`, so a caller's own `onSubmitEditing` replaces
  // the step to the next field. What follows `props` can't be overridden: callers' styles and
  // event handlers are merged in or called from here instead.
  const settings = {
    allowFontScaling: false,
    keyboardAppearance: 'dark' as const,
    placeholderTextColor: lightGray[200],
    selectionColor: primary[200],
    // Keeps touches from the `Pressable` around the field
    onStartShouldSetResponder: () => true,
    ...order,
    ...props,
    // Only Android knows this value
    ...(Platform.OS === 'web' && props.autoComplete === 'username-new' && { autoComplete: 'off' as const }),
    'aria-label': accessibilityLabel,
    editable,
    style: [
      styles.text,
      (isTpsl || isXsmall || isLegCard) && styles.compactText,
      isLegCard && styles.legCardText,
      isXsmall && styles.xsmallText,
      looksDisabled && styles.disabledText,
      style,
    ],
    onFocus: (event: FocusEvent) => {
      // Browsers also focus read-only fields
      if (!editable) return;
      setFocused(true);
      onFocus?.(event);
    },
    // Notes the selection for the keyboard code before the caller hears of it.
    onSelectionChange: (event: TextInputSelectionChangeEvent) => {
      noteSelection(event.nativeEvent.selection);
      onSelectionChange?.(event);
    },
    onBlur: (event: BlurEvent) => {
      // Not `editable`, as the field may have been disabled since it got the focus
      if (!hasFocus.current) return;
      setFocused(false);
      onBlur?.(event);
    },
  };

  // A press on the title or the padding of the box focuses the field too.
  return (
    // Screen readers should only find the text field
    <Pressable accessible={false} tabIndex={-1} onPress={() => focusField(field.current)}>
      <VStack style={[styles.container, containerStyle]}>
        {(label || titleRightElement) && (
          <HStack justifyContent="space-between" style={isXsmall ? styles.xsmallTitle : styles.title}>
            {label && (
              <Typography
                variant={labelVariant}
                color={isTpsl ? (looksDisabled ? darkGray[10] : lightGray[100]) : undefined}
                style={styles.label}
              >
                {label}
              </Typography>
            )}
            {titleRightElement}
          </HStack>
        )}
        <Animated.View
          style={[
            styles.box,
            isXsmall && styles.xsmallBox,
            isLegCard && styles.legCardBox,
            isDisabled && styles.disabledBox,
            border,
            inputContainerStyle,
          ]}
        >
          {leftElement}
          {useBottomSheetInput ? <SheetTextInput ref={field} {...settings} /> : <TextInput ref={field} {...settings} />}
          {rightElement}
        </Animated.View>
      </VStack>
    </Pressable>
  );
}

/**
 * The vertical padding gives the box its height. `compactText` removes it, for boxes that are
 * lower or have a fixed height.
 */
const text: TextStyle = {
  flex: 1,
  // Undoes a browser's minimum width and outline, and the `userSelect: 'none'` of `Pressable`
  minWidth: 0,
  outlineStyle: 'solid',
  outlineWidth: 0,
  userSelect: 'text',
  marginVertical: 0,
  paddingVertical: 10,
  paddingHorizontal: 0,
  fontFamily: theme.fonts.body1.fontFamily,
  fontSize: normalizeFontSize(13),
  color: lightGray[0],
};

/**
 * In the field's style list, `compactText` comes before the two font sizes: it sets the font and
 * padding, and they set only the size.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1 },
  title: { marginBottom: 4 },
  xsmallTitle: { marginBottom: 6 },
  label: { flexShrink: 1 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
    paddingHorizontal: 14,
    backgroundColor: darkGray[200],
  },
  xsmallBox: { paddingHorizontal: 6 },
  legCardBox: { height: 30, paddingHorizontal: 8 },
  disabledBox: { backgroundColor: darkGray[60] },
  text,
  compactText: { fontFamily: theme.fonts.body1SemiBold.fontFamily, paddingVertical: 0 },
  legCardText: { fontSize: normalizeFontSize(12) },
  xsmallText: { fontSize: normalizeFontSize(12) },
  disabledText: { color: darkGray[10] },
});
