import { StyleSheet, View } from 'react-native';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { HStack } from '../../design-system/layout/HStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { usePriceField } from '../../trading/orders/usePriceField';
import { PositionCloseInput } from './PositionCloseInput';
import type { usePositionCloseLimit } from './usePositionCloseLimit';

const ID = 'positionCloseLimit.price';

type Form = ReturnType<typeof usePositionCloseLimit>;
type Props = Pick<Form, 'instrumentName' | 'orderPrice' | 'setOrderPrice'> & {
  setIsFocused: (isFocused: boolean) => void;
};

export function PositionClosePriceInput({ instrumentName, orderPrice, setOrderPrice, setIsFocused }: Props) {
  const { field, texts, onPlus, onMinus } = usePriceField({
    type: 'limit',
    instrumentName,
    price: orderPrice,
    changePrice: setOrderPrice,
  });
  const quoteCurrency = texts.unit;
  return (
    <>
      <PositionCloseInput
        {...field}
        setIsFocused={setIsFocused}
        testID={ID}
        label={t('PositionClosePriceInput.limitPrice')}
        inputAccessoryViewID={ID}
        rightElement={
          <HStack space={1}>
            <Typography style={styles.unit}>{quoteCurrency}</Typography>
            <View style={styles.divider} />
            <IconButton icon="plus" aria-label="+" touchHeight={40} onPress={onPlus} testID={`${ID}.plus`} />
            <IconButton icon="minus" aria-label="-" touchHeight={40} onPress={onMinus} testID={`${ID}.minus`} />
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
