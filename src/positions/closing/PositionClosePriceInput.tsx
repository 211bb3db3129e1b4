import { StyleSheet, View } from 'react-native';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { HStack } from '../../design-system/layout/HStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';
import { PRICE_MAX_LENGTH, usePrice } from '../../trading/orders/usePrice';
import { PositionCloseInput } from './PositionCloseInput';
import type { usePositionCloseLimit } from './usePositionCloseLimit';

const ID = 'positionCloseLimit.price';

type Form = ReturnType<typeof usePositionCloseLimit>;
type Props = Pick<Form, 'instrumentName' | 'orderPrice' | 'setOrderPrice'> & {
  setIsFocused: (isFocused: boolean) => void;
};

export function PositionClosePriceInput({ instrumentName, orderPrice, setOrderPrice, setIsFocused }: Props) {
  const {
    stringPrice,
    quoteCurrency = '',
    ...price
  } = usePrice({
    type: 'limit',
    instrumentName,
    price: orderPrice,
    changePrice: setOrderPrice,
  });
  const { value, onChangeValue } = useFormatNumber(stringPrice, price.onChange);
  return (
    <>
      <PositionCloseInput
        setIsFocused={setIsFocused}
        testID={ID}
        label={t('PositionClosePriceInput.limitPrice')}
        value={value}
        maxLength={PRICE_MAX_LENGTH}
        keyboardType="decimal-pad"
        inputAccessoryViewID={ID}
        onChangeText={onChangeValue}
        onBlur={price.onBlur}
        rightElement={
          <HStack space={1}>
            <Typography style={styles.unit}>{quoteCurrency}</Typography>
            <View style={styles.divider} />
            <IconButton icon="plus" aria-label="+" touchHeight={40} onPress={price.onPlus} testID={`${ID}.plus`} />
            <IconButton icon="minus" aria-label="-" touchHeight={40} onPress={price.onMinus} testID={`${ID}.minus`} />
          </HStack>
        }
      />
      <InputAccessoryView
        id={ID}
        infoText={t('PositionClosePriceInput.infoText', { quoteCurrency })}
        actionText={t('PositionClosePriceInput.accessory.actionText')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  unit: { opacity: 0.5 },
  divider: { width: 1, height: 20, backgroundColor: theme.color.darkGray[10] },
});
