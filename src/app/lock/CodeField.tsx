import { useRef, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: The field is invisible, and needs no look
import { StyleSheet, TextInput, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { focusField } from '../../platform/touch/focusField';
import { useKeptFocus } from '../../platform/touch/useKeptFocus';
import { CodeFieldCell } from './CodeFieldCell';

type CodeFieldProps = {
  label: string;
  /** Called with the complete code shortly after its last digit. The field is then cleared unless this returns true. */
  onEnter: (code: string) => boolean | Promise<boolean>;
};

const CELLS = [0, 1, 2, 3];
const OUTCOME_DELAY_MS = 200;

export function CodeField({ label, onEnter }: CodeFieldProps) {
  const [code, setCode] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const input = useRef<React.ComponentRef<typeof TextInput>>(null);
  useKeptFocus(input);

  const change = (text: string) => {
    // A complete code can't be changed until its result is known
    if (code.length === CELLS.length) return;
    const digits = text.replace(/\D/g, '').slice(0, CELLS.length);
    setCode(digits);
    if (digits.length < CELLS.length) return;
    setTimeout(async () => {
      if (!(await onEnter(digits))) setCode('');
    }, OUTCOME_DELAY_MS);
  };

  return (
    <View>
      <HStack importantForAccessibility="no-hide-descendants" aria-hidden>
        {CELLS.map((index) => (
          <Pressable
            key={index}
            tabIndex={-1}
            onPress={() => {
              change(code.slice(0, index));
              focusField(input.current);
            }}
          >
            <CodeFieldCell symbol={code[index] ?? ''} isFocused={isFocused && index === code.length} />
          </Pressable>
        ))}
      </HStack>
      <TextInput
        ref={input}
        testID="pin-code"
        aria-label={label}
        value={code}
        onChangeText={change}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        maxLength={CELLS.length}
        keyboardType="number-pad"
        inputMode="numeric"
        keyboardAppearance="dark"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        caretHidden
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Invisible, as the cells show its digits. Fully transparent, screen readers on phones would skip it
  input: {
    position: 'absolute',
    inset: 0,
    opacity: 0.05,
    color: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
    pointerEvents: 'none',
  },
});
