/*
 * Lays out fourteen labelled inputs and a submit button in a scroll view that makes room for the
 * keyboard. The texts live in one record keyed by label, and submitting replaces that record with
 * an empty one.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Form } from '../../src/design-system/form/Form';
import { SubmitButton } from '../../src/design-system/form/SubmitButton';
import { Input } from '../../src/design-system/inputs/Input';
import { KeyboardAwareScrollView } from '../../src/design-system/inputs/KeyboardAwareScrollView';

const fields = Array.from({ length: 14 }, (_, index) => `Field ${index + 1}`);

/** A form that is longer than the screen. */
export function Page() {
  // A label without an entry is shown as an empty string, so the inputs stay controlled both
  // before the first typing and after the record is emptied.
  const [texts, setTexts] = useState<Record<string, string>>({});
  return (
    <View style={{ flex: 1, padding: 16 }}>
      <KeyboardAwareScrollView contentContainerStyle={{ gap: 12 }}>
        <Form>
          {fields.map((label) => (
            <Input
              key={label}
              label={label}
              value={texts[label] ?? ''}
              onChangeText={(text) => setTexts({ ...texts, [label]: text })}
            />
          ))}
          <SubmitButton onPress={() => setTexts({})}>Empty</SubmitButton>
        </Form>
      </KeyboardAwareScrollView>
    </View>
  );
}
