import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { Input } from '../../src/design-system/inputs/Input';
import { KeyboardAwareScrollView } from '../../src/design-system/inputs/KeyboardAwareScrollView';

const fields = Array.from({ length: 14 }, (_, index) => `Field ${index + 1}`);

/** A form that is longer than the screen. */
export function Page() {
  const [texts, setTexts] = useState<Record<string, string>>({});
  return (
    <View style={{ flex: 1, padding: 16 }}>
      <KeyboardAwareScrollView contentContainerStyle={{ gap: 12 }}>
        {fields.map((label) => (
          <Input
            key={label}
            label={label}
            value={texts[label] ?? ''}
            onChangeText={(text) => setTexts({ ...texts, [label]: text })}
          />
        ))}
        <Button>Save</Button>
      </KeyboardAwareScrollView>
    </View>
  );
}
