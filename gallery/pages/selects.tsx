/*
 * Shows the select fields: single and multiple choice in a bottom sheet, the bare buttons in their
 * sizes, and look-alikes that merely report a tap. `Select` wraps the single choice, keeps its
 * value and prints the callbacks in the order in which they arrive. `SheetWithFields` places such
 * a select inside another sheet, next to a text input. `Page` holds the multiple choice and the
 * tap counter.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { HStack } from '../../src/design-system/layout/HStack';
import { BottomSheetSelect, type BottomSheetSelectProps } from '../../src/design-system/select/BottomSheetSelect';
import { BottomSheetSelectButton } from '../../src/design-system/select/BottomSheetSelectButton';
import { CustomSelect } from '../../src/design-system/select/CustomSelect';
import { BottomSheet } from '../../src/design-system/sheet/BottomSheet';
import { BottomSheetInputBase } from '../../src/design-system/sheet/BottomSheetInputBase';
import { Typography } from '../../src/design-system/text/Typography';
import { Sample, Samples } from '../Samples';

/**
 * The entries differ on purpose: some have a description, one has a short label, one is disabled
 * and one is marked to be hidden. `Select` uses them unless it is given other options.
 */
const orderTypes = [
  { value: 'limit', label: 'Limit', description: 'Trades at your price or better' },
  { value: 'market', label: 'Market', description: 'Trades at once, at the best prices there are' },
  { value: 'stop_limit', label: 'Stop limit', shortLabel: 'SL' },
  { value: 'take_limit', label: 'Take limit', disabled: true },
  { value: 'trailing_stop', label: 'Trailing stop', hide: true },
];

/**
 * The value and label are in upper case while the icon name stays in lower case: usdc becomes the
 * value USDC with the icon usdc. It is also the one disabled entry, which puts the select-all
 * option to the test.
 */
const coins = ['btc', 'eth', 'sol', 'usdc'].map((coin) => ({
  value: coin.toUpperCase(),
  label: coin.toUpperCase(),
  iconName: coin,
  disabled: coin === 'usdc',
}));

/**
 * The values are the numbers 1 to 40 and not strings, which is why `Select` is typed for both.
 * Forty entries also make for a long list.
 */
const countries = Array.from({ length: 40 }, (_, index) => ({ value: index + 1, label: `Country ${index + 1}` }));

/** Shows in which order a field reports. */
function Select({ name, ...props }: { name: string } & Partial<BottomSheetSelectProps<string | number>>) {
  // Starts without a value. In the field below, the options, test id, title and label come before
  // the spread, so props can replace them. The value and the callbacks come after it and cannot be
  // replaced, which keeps the reports complete.
  const [value, setValue] = useState<string | number>();
  const [reports, setReports] = useState<string[]>([]);
  // Appends through the updater function, because a change and a blur may arrive before the next
  // render. Building on `reports` directly would then lose the first of the two.
  const report = (text: string) => setReports((earlier) => [...earlier, text]);
  return (
    <>
      <BottomSheetSelect<string | number>
        options={orderTypes}
        testID={name}
        title={name}
        inputLabel={name}
        {...props}
        multiselect={false}
        value={value}
        onChange={(next) => {
          setValue(next);
          // Numbers are turned into text for the report. Choosing the option limit and then
          // leaving the field prints "limit blur" if the change comes first, and "blur limit" if
          // it comes second.
          report(String(next));
        }}
        onBlur={() => report('blur')}
      />
      <Typography variant="body4" testID={`${name} reports`}>
        {reports.join(' ')}
      </Typography>
    </>
  );
}

/**
 * The open flag and the note are kept outside the sheet, so the note is still there when the sheet
 * is opened again. Dismissing has to reset the flag, or the button could not open the sheet a
 * second time.
 */
function SheetWithFields() {
  const [isOpen, setIsOpen] = useState(false);
  const [note, setNote] = useState('');
  return (
    <>
      <Button small testID="open sheet" onPress={() => setIsOpen(true)}>
        Open a sheet
      </Button>
      <BottomSheet isOpen={isOpen} onDismiss={() => setIsOpen(false)} title="An order" enableDynamicSizing space={2}>
        <BottomSheetInputBase label="Label of the order" testID="note" value={note} onChangeText={setNote} />
        <Select name="Type" />
      </BottomSheet>
    </>
  );
}

export function Page() {
  // The multiple choice is held as one string, not as an array, and is printed as it is below the
  // field. The start value has to match an option's value, hence the upper case.
  const [chosen, setChosen] = useState('BTC');
  const [taps, setTaps] = useState(0);
  // Shared by the look-alikes, so the title counts their taps together. The disabled one is given
  // the handler too, which makes it visible if a tap on it gets through.
  const count = () => setTaps(taps + 1);

  return (
    <Samples>
      <Sample title="One value">
        <Select name="Order type" />
        <Select name="Country" options={countries} preSelectValue={false} placeholder="Choose a country" />
      </Sample>
      <Sample title="Several values">
        <BottomSheetSelect
          multiselect
          withCheckboxes
          withSelectAll
          testID="Coins"
          inputLabel="Coins"
          title="Coins"
          description="Those that the list shows"
          options={coins}
          value={chosen}
          onChange={setChosen}
        />
        <Typography variant="body4" testID="chosen">
          {chosen}
        </Typography>
      </Sample>
      <Sample title="Fields in a sheet" inRow>
        <SheetWithFields />
      </Sample>
      {(['default', 'small', 'xsmall'] as const).map((size) => (
        <Sample key={size} title={`Fields, ${size}`}>
          <HStack space={1} alignItems="flex-start">
            <View style={{ flex: 1 }}>
              <BottomSheetSelectButton size={size} label="Label" value="A value that is too long for its field" />
            </View>
            <View style={{ flex: 1 }}>
              <BottomSheetSelectButton
                size={size}
                label="Invalid"
                placeholder="Choose"
                isInvalid
                errorText="Required"
              />
            </View>
          </HStack>
          <HStack space={1}>
            <View style={{ flex: 1 }}>
              <BottomSheetSelectButton size={size} value="Disabled" isDisabled />
            </View>
            <View style={{ flex: 1 }}>
              <BottomSheetSelectButton size={size} variant="tpslForm" value="Disabled" isDisabled />
            </View>
          </HStack>
        </Sample>
      ))}
      <Sample title={`Look-alikes, ${taps} taps`}>
        <CustomSelect label="Date" value={2030} valueRenderer={(year) => `In ${year}`} onPress={count} />
        <CustomSelect placeholder="No value" onPress={count} isInvalid />
        <CustomSelect size="small" label="Small" placeholder="Disabled" isDisabled onPress={count} />
        <CustomSelect size="xsmall" placeholder="Xsmall, active" isActive onPress={count} />
        <CustomSelect
          size="options"
          value="BTC"
          valueRenderer={(coin) => <Typography variant="h6">{coin}</Typography>}
          withoutBorders
          withoutBackgroundColor
          onPress={count}
        />
        <CustomSelect size="large" placeholder="Large" onPress={count} />
      </Sample>
    </Samples>
  );
}
