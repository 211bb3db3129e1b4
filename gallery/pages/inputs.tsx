/*
 * Shows the text inputs in their sizes, variants and states, along with the elements that can sit
 * inside or beside them. Most samples go through `Field`, which holds its own text so that they
 * can be typed into. The address and the first search input are controlled by `Page` instead,
 * because the address can also be set by pasting.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { Input, type InputProps, type InputRef } from '../../src/design-system/inputs/Input';
import { InputElementDivider } from '../../src/design-system/inputs/InputElementDivider';
import { InputElementPaste } from '../../src/design-system/inputs/InputElementPaste';
import { SearchInput } from '../../src/design-system/inputs/SearchInput';
import { useClipboard } from '../../src/design-system/inputs/useClipboard';
import { HStack } from '../../src/design-system/layout/HStack';
import { Icon } from '../../src/design-system/press/Icon';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { Sample, Samples } from '../Samples';

/**
 * Any `value` passed in is just the starting text: later changes to that prop are ignored, since
 * state is initialised once. `value` and `onChangeText` come after the spread, so a caller's own
 * versions of them never reach the input. Other props, such as `onFocus`, pass through unchanged.
 */
function Field(props: InputProps) {
  const [text, setText] = useState(props.value ?? '');
  return <Input {...props} value={text} onChangeText={setText} />;
}

export function Page() {
  // Copying is asynchronous, and the buttons drop the promise with `void`. One of them copies the
  // number 0, a falsy value that a plain truthiness test would mistake for nothing to copy.
  const { saveToClipboard } = useClipboard();
  // Typing and pasting both write to this state, so a pasted text replaces whatever was typed
  // before.
  const [address, setAddress] = useState('');
  // Feeds the first search input. The second one has a fixed value of BTC and an empty handler, so
  // it keeps showing a filled field.
  const [search, setSearch] = useState('');
  // Starts as true and is cleared on the first focus. Nothing sets it back, so the field stays
  // valid until the page is mounted again.
  const [isInvalid, setIsInvalid] = useState(true);
  const field = useRef<InputRef>(null);

  return (
    <Samples>
      <Sample title="Sizes">
        <Field label="Default" placeholder="0.00" />
        <Field
          size="small"
          label="Small"
          titleRightElement={<Typography variant="body4">Balance 1.25 BTC</Typography>}
          value="12.5"
        />
        <Field size="xsmall" label="Xsmall" value="12.5" inputContainerStyle={{ height: 24 }} />
      </Sample>
      <Sample title="Variants">
        <Field variant="tpsl" label="Take profit" value="65,000" inputContainerStyle={{ height: 30 }} />
        <Field variant="blockRfqLegCard" label="Leg" value="25" />
      </Sample>
      <Sample title="States">
        <Field
          ref={field}
          label="Invalid until it is pressed"
          isInvalid={isInvalid}
          onFocus={() => setIsInvalid(false)}
        />
        <Field label="Disabled" isDisabled value="12.5" />
        <Field label="Disabled without its look" isDisabled noDisableStyle value="12.5" />
        <Field label="Border of its own" borderColor={theme.color.attention[200]} />
        <Field label="Several lines" multiline numberOfLines={3} />
      </Sample>
      <Sample title="Side by side">
        <HStack space={1}>
          {['Price', 'Amount'].map((label) => (
            <View key={label} style={{ flex: 1 }}>
              <Field
                label={label}
                value="1"
                leftElement={<Icon name="btc" size={16} style={{ marginRight: 8 }} />}
                rightElement={<Typography variant="body4">USD</Typography>}
              />
            </View>
          ))}
        </HStack>
      </Sample>
      <Sample title="Clipboard">
        <Input
          label="Address"
          testID="address"
          value={address}
          onChangeText={setAddress}
          rightElement={<InputElementPaste onPaste={setAddress} />}
        />
        <HStack space={1}>
          <Button small onPress={() => void saveToClipboard('bc1qexample')}>
            Copy an address
          </Button>
          <InputElementDivider height={20} />
          <Button small onPress={() => void saveToClipboard(0)}>
            Copy 0
          </Button>
        </HStack>
      </Sample>
      <Sample title="Search">
        <SearchInput inputValue={search} onChangeText={setSearch} />
        <SearchInput inputValue="BTC" onChangeText={() => {}} />
      </Sample>
    </Samples>
  );
}
