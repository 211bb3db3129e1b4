/*
 * Keeps a six-digit code as an array of slots, each empty or holding one digit, and draws one
 * input for each. Typing, pasting and Backspace change the slots and move the focus, and an effect
 * then reports the joined slots to the parent.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Input, type InputRef } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

const LENGTH = 6;

/** One field per digit. Pasting or autofilling the whole code works in any of them. */
export function OtpCodeInput({ onChangeText }: { onChangeText: (code: string) => void }) {
  const [slots, setSlots] = useState<string[]>(() => Array(LENGTH).fill(''));
  // Filled by the `ref` callbacks below. `focus` does nothing for an index without a field, such
  // as -1 or 6, so callers needn't check the ends.
  const fields = useRef<(InputRef | null)[]>([]);
  const focus = (index: number) => fields.current[index]?.focus();

  // Calls the latest `onChangeText` without making it a dependency, so a parent that passes a new
  // function on each render doesn't trigger another report.
  const report = useEffectEvent(onChangeText);
  useEffect(() => report(slots.join('')), [slots]);

  const setSlot = (index: number, digit: string) =>
    setSlots((slots) => slots.map((slot, other) => (other === index ? digit : slot)));

  const change = (index: number, text: string) => {
    const digits = text.replace(/\D/g, '');
    // "123 456" loses its space and fills all six slots, whichever field received it.
    if (digits.length === LENGTH) {
      setSlots([...digits]);
      focus(LENGTH - 1);
      return;
    }
    if (text) focus(index + 1);
    // If a field holding 1 gets a 2 typed after it, the text is "12" and the slot becomes 2.
    // Emptying a field clears its slot and leaves the focus there.
    setSlot(index, digits.slice(-1));
  };

  return (
    <HStack space={1}>
      {slots.map((slot, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the fields never move
        <View key={index} style={styles.field}>
          <Input
            ref={(field) => {
              fields.current[index] = field;
            }}
            value={slot}
            onChangeText={(text) => change(index, text)}
            onKeyPress={(event) => {
              if (event.nativeEvent.key !== 'Backspace') return;
              // Otherwise browsers would also delete the digit in the newly focused field
              event.preventDefault();
              focus(index - 1);
              setSlot(index, '');
            }}
            autoFocus={index === 0}
            accessibilityLabel={t('AddKeySection.otpInputTitle')}
            selectTextOnFocus
            keyboardType="number-pad"
            autoComplete="one-time-code"
            textContentType="oneTimeCode"
            inputContainerStyle={styles.box}
            style={styles.digit}
            testID={`OtpCodeInput.${index}`}
          />
        </View>
      ))}
    </HStack>
  );
}

const { fontFamily, fontSize } = theme.fonts.h2;

const styles = StyleSheet.create({
  field: { flex: 1 },
  box: { paddingHorizontal: 0 },
  digit: { textAlign: 'center', fontFamily, fontSize },
});
