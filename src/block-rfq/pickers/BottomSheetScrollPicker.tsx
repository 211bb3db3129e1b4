import { type ReactNode, useState } from 'react';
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

/** A field whose options turn on a wheel in a sheet. Opening an empty field chooses the first option. */
export function BottomSheetScrollPicker({ options, value, onChange, buttonProps, valueFormatter, renderItem }: Props) {
  const [pending, setPending] = useState<string>();
  const format = (option: string) => valueFormatter?.(option) ?? option;
  const close = () => setPending(undefined);

  const open = () => {
    const [first = ''] = options;
    if (!value && first) onChange(first);
    setPending(options.includes(value) ? value : first);
  };
  const confirm = () => {
    if (pending && options.includes(pending)) onChange(pending);
    close();
  };

  return (
    <>
      <BottomSheetSelectButton {...buttonProps} value={value && format(value)} onOpen={open} />
      <BottomSheet
        isOpen={pending !== undefined}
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
            // A list that changes under an open wheel starts afresh
            key={options.join(' ')}
            options={options}
            value={pending ?? ''}
            onChange={setPending}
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
