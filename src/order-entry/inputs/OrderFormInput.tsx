/*
 * Renders a text field in a box with its label inside, and keeps the label, the text size and a
 * flash overlay in step with the value. The caller owns the text: it comes in as `value`, and
 * edits leave through the handlers in the remaining props. Focus, blur and a filled value drive
 * one shared number, `raised`, from which the label's position and scale are derived. Layout
 * reports the field's width, from which the font size is worked out. A press elsewhere in the box
 * is passed on to the field as focus.
 */
import { type ComponentProps, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: The label inside and the size of the text move with the entry
import { StyleSheet, TextInput } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import type { InputRef } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { normalizeFontSize } from '../../design-system/theme/normalizeFontSize';
import { theme } from '../../design-system/theme/theme';
import { noteSelection } from '../../platform/keyboard/caret';
import { focusField } from '../../platform/touch/focusField';

export type OrderFormInputHandle = {
  /** Highlights a value that wasn't typed. */
  triggerFlash: () => void;
};

type OrderFormInputProps = Omit<ComponentProps<typeof TextInput>, 'ref' | 'style'> & {
  /**
   * Gives the caller the flash handle and not the native input, which stays private in `field`.
   */
  ref?: Ref<OrderFormInputHandle>;
  label: string;
  value: string;
  /** Shown before the value */
  prefix?: string;
  /**
   * Placed after the text and inside the box, for example a unit or a selector.
   */
  right?: ReactNode;
};

const { darkGray, lightGray, primary } = theme.color;

const LABEL_DURATION_MS = 100;
const FONT_SIZE = normalizeFontSize(14);
/**
 * The label is scaled instead of given another font size, so that a transform alone can animate
 * it. At `raised` 1 the scale works out as 1 - (1 - RAISED_SCALE), which is RAISED_SCALE itself.
 */
const RAISED_SCALE = normalizeFontSize(11) / FONT_SIZE;

/** Width of a digit in relation to the font size */
const DIGIT_WIDTH = 0.57;

/** Shrinks a long number until it fits, as a cut-off one could be misread. */
function getFittingSize(value: string, width: number): number {
  // Estimates the width in multiples of the font size, counting a separator as 0.25. "1,234.5" has
  // 5 digits and 2 separators: 5 * 0.57 + 2 * 0.25 = 3.35. In a field 40 wide the size could then
  // be at most 40 / 3.35, about 11.9.
  const widest = value.replace(/[.,]/g, '').length * DIGIT_WIDTH + (value.match(/[.,]/g)?.length ?? 0) * 0.25;
  // The width is 0 until the first layout, and dividing it would give a size of 0, so the full
  // size is used until then. An empty text divides by 0, which gives Infinity, and the minimum
  // picks FONT_SIZE.
  return width ? Math.min(FONT_SIZE, width / widest) : FONT_SIZE;
}

/** A number field whose label moves up to make room for the number. */
export function OrderFormInput({ ref, label, value, prefix, right, onFocus, onBlur, ...props }: OrderFormInputProps) {
  const field = useRef<InputRef>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [width, setWidth] = useState(0);

  // 0 is the label at rest in the middle, 1 is the label raised. A field that starts with a value
  // begins at 1, so nothing moves on the first render.
  const raised = useSharedValue(value ? 1 : 0);
  const labelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -10 * raised.value }, { scale: 1 - (1 - RAISED_SCALE) * raised.value }],
  }));
  const moveLabel = (to: number) => {
    raised.value = withTiming(to, { duration: LABEL_DURATION_MS });
  };
  const hasValue = value !== '';
  // Covers a value that arrives without focus, such as a price set by the form. The label jumps
  // instead of gliding, as the number is there at once and the two would overlap. Nothing is
  // lowered here, because a focused field may be empty and still needs its label raised.
  useEffect(() => {
    if (hasValue) raised.value = 1;
  }, [hasValue, raised]);

  const flash = useSharedValue(0);
  const flashStyle = useAnimatedStyle(() => ({ opacity: flash.value }));
  useImperativeHandle(ref, () => ({
    triggerFlash: () => {
      // The overlay goes to a quarter of full opacity and back to 0, in 150 ms altogether. Ending
      // at 0 matters, since the overlay lies above the text. Another call replaces a sequence that
      // is still running.
      flash.value = withSequence(withTiming(0.25, { duration: 50 }), withTiming(0, { duration: 100 }));
    },
  }));

  return (
    // Screen readers see only the text field
    <Pressable accessible={false} tabIndex={-1} onPress={() => focusField(field.current)}>
      <HStack space={0.5} style={[styles.box, isFocused && styles.focusedBox]}>
        <HStack style={styles.content}>
          <Animated.View pointerEvents="none" style={[styles.label, labelStyle]}>
            <Typography
              variant="body1SemiBold"
              color={isFocused ? primary[200] : lightGray[200]}
              numberOfLines={1}
              aria-hidden
            >
              {label}
            </Typography>
          </Animated.View>
          {prefix && hasValue && (
            <Typography variant="body1SemiBold" style={styles.prefix}>
              {prefix}
            </Typography>
          )}
          <TextInput
            ref={field}
            allowFontScaling={false}
            keyboardType="decimal-pad"
            keyboardAppearance="dark"
            selectionColor={primary[200]}
            // Keeps touches on the field from the Pressable around it
            onStartShouldSetResponder={() => true}
            aria-label={label}
            {...props}
            value={value}
            onFocus={(event) => {
              // The caller's `onFocus` and `onBlur` are taken out of the props and called from
              // here, so they add to this bookkeeping and can't replace it.
              setIsFocused(true);
              moveLabel(1);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setIsFocused(false);
              // With a number in the field the label has to stay raised. If the caller's `onBlur`
              // fills an empty field, the effect above raises the label again.
              if (!hasValue) moveLabel(0);
              onBlur?.(event);
            }}
            onSelectionChange={({ nativeEvent }) => noteSelection(nativeEvent.selection)}
            onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
            style={[styles.text, { fontSize: getFittingSize(value, width) }]}
          />
        </HStack>
        {right}
        <Animated.View pointerEvents="none" style={[styles.flash, flashStyle]} />
      </HStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 40,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: darkGray[10],
    paddingHorizontal: 12,
    backgroundColor: darkGray[200],
  },
  focusedBox: { borderColor: primary[200] },
  content: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingTop: 10 },
  label: { position: 'absolute', left: 0, top: 9, transformOrigin: 'left' },
  prefix: { marginRight: 4 },
  text: {
    flex: 1,
    // Browsers give a field a width of its own, an outline, and the surface's ban on selecting
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    userSelect: 'text',
    height: 20,
    padding: 0,
    fontFamily: theme.fonts.body1SemiBold.fontFamily,
    color: lightGray[0],
  },
  flash: { position: 'absolute', inset: 0, borderRadius: 4, backgroundColor: '#fff' },
});
