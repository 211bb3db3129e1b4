import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Input } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';
import type { useCalculator } from './useCalculator';

type Props = Pick<
  ReturnType<typeof useCalculator>,
  | 'sizeUSD'
  | 'sizeCrypto'
  | 'entryPrice'
  | 'exitPrice'
  | 'baseCurrency'
  | 'quoteCurrency'
  | 'onChangeInput'
  | 'onBlurAmount'
> & {
  setIsEditing: (isEditing: boolean) => void;
  /** The size is entered in the quote currency. */
  isReverse: boolean;
  setIsReverse: (isReverse: boolean) => void;
};

export function CalculatorInputsSection(props: Props) {
  const { sizeUSD, sizeCrypto, baseCurrency, quoteCurrency, onChangeInput, onBlurAmount, isReverse } = props;
  const [currency, otherSize, otherCurrency] = isReverse
    ? [quoteCurrency, sizeCrypto, baseCurrency]
    : [baseCurrency, sizeUSD, quoteCurrency];

  const focus = { onFocus: () => props.setIsEditing(true), onBlur: () => props.setIsEditing(false) };

  return (
    <VStack space={1.5}>
      <NumberInput
        {...focus}
        autoFocus
        testID="calculator.amount"
        label={t('CalculatorInputsSection.size')}
        titleRightElement={
          <Typography variant="body4" color={theme.color.lightGray[200]} testID="calculator.otherSize">
            {`≈ ${otherSize || 0} ${otherCurrency}`}
          </Typography>
        }
        text={isReverse ? sizeUSD : sizeCrypto}
        onChange={(text) => onChangeInput(isReverse ? 'sizeUSD' : 'sizeCrypto', text)}
        onBlur={() => {
          onBlurAmount();
          focus.onBlur();
        }}
        infoText={t('CalculatorInputsSection.amountInfo', { currency })}
        style={{ fontFamily: theme.fonts.body1SemiBold.fontFamily }}
        rightElement={
          <Pressable
            role="button"
            touchHeight={40}
            onPress={() => props.setIsReverse(!isReverse)}
            testID="calculator.currency"
          >
            <Typography variant="body3SemiBold" color={theme.color.primary[200]}>
              {currency}
            </Typography>
          </Pressable>
        }
      />
      <HStack space={1.5}>
        {(['entryPrice', 'exitPrice'] as const).map((field) => (
          <View key={field} style={{ flex: 1 }}>
            <NumberInput
              {...focus}
              testID={`calculator.${field}`}
              label={t(`CalculatorInputsSection.${field}`)}
              text={props[field]}
              onChange={(text) => onChangeInput(field, text)}
              infoText={t(`CalculatorInputsSection.${field}Info`)}
              rightElement={<Typography variant="body3SemiBold">{quoteCurrency}</Typography>}
            />
          </View>
        ))}
      </HStack>
    </VStack>
  );
}

type NumberInputProps = Omit<ComponentProps<typeof Input>, 'onChange'> & {
  testID: string;
  text: string;
  onChange: (text: string) => void;
  infoText: string;
};

function NumberInput({ text, onChange, infoText, ...props }: NumberInputProps) {
  const { value, onChangeValue } = useFormatNumber(text, onChange);
  return (
    <>
      <Input
        {...props}
        useBottomSheetInput
        keyboardType="decimal-pad"
        inputAccessoryViewID={props.testID}
        value={value}
        onChangeText={onChangeValue}
      />
      <InputAccessoryView id={props.testID} infoText={infoText} actionText={t('CalculatorInputsSection.done')} />
    </>
  );
}
