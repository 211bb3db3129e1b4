import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import {
  BottomSheetSelectButton,
  type BottomSheetSelectButtonProps,
} from '../../design-system/select/BottomSheetSelectButton';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { WheelPicker } from './WheelPicker';

type Props = {
  options: readonly string[];
  /** Empty while nothing is chosen */
  value: string;
  onChange: (option: string) => void;
  buttonProps?: Omit<BottomSheetSelectButtonProps, 'value' | 'onOpen'>;
  valueFormatter?: (option: string) => string;
  /** Renders a row in place of its label */
  renderItem?: (option: string, label: string) => ReactNode;
};

/** A field that opens a sheet with its options on a wheel. Opening an empty field chooses the first option. */
export function BottomSheetScrollPicker({ options, value, onChange, buttonProps, valueFormatter, renderItem }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [turnedTo, setTurnedTo] = useState('');
  // A busy phone may handle a press on "Confirm" before it has rendered the last turn
  const latest = useRef('');
  const turnTo = (option: string) => {
    latest.current = option;
    setTurnedTo(option);
  };
  // The options may change while the wheel is open: it then starts over with the first
  const [first = ''] = options;
  const toListed = (option: string) => (options.includes(option) ? option : first);
  const format = (option: string) => valueFormatter?.(option) ?? option;
  const close = () => setIsOpen(false);

  const open = () => {
    if (!value && first) onChange(first);
    turnTo(value);
    setIsOpen(true);
  };
  const confirm = () => {
    const option = toListed(latest.current);
    if (option) onChange(option);
    close();
  };

  return (
    <>
      <BottomSheetSelectButton {...buttonProps} value={value && format(value)} onOpen={open} />
      <BottomSheet
        isOpen={isOpen}
        onDismiss={close}
        aria-label={buttonProps?.label}
        withHeader={false}
        enableContentPanningGesture={false}
      >
        <VStack space={2}>
          <HStack justifyContent="space-between">
            <Button small variant="secondary" typographyVariant="body3SemiBold" onPress={close} testID="wheel-cancel">
              Cancel
            </Button>
            <Button small typographyVariant="body3SemiBold" onPress={confirm} testID="wheel-confirm">
              Confirm
            </Button>
          </HStack>
          <WheelPicker
            key={options.join(' ')}
            options={options}
            value={toListed(turnedTo)}
            onChange={turnTo}
            renderItem={(option) => renderItem?.(option, format(option)) ?? <WheelLabel text={format(option)} />}
          />
        </VStack>
      </BottomSheet>
    </>
  );
}

export const WheelLabel = ({ text }: { text: string }) => (
  <Typography variant="h6" style={styles.label}>
    {text}
  </Typography>
);

const styles = StyleSheet.create({ label: { textAlign: 'center' } });
