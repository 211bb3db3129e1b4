import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { ListHeader } from '../../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../../design-system/lists/ListHeaderItem';
import { BottomSheetSelectList } from '../../../design-system/select/BottomSheetSelectList';
import { t } from '../../../i18n/translate';
import { useAppSelector } from '../../../store/hooks';
import { optionsCurrencyPairsSelector } from '../../../store/selectors/inventorySelectors';
import { OptionCurrencySelectItem, PRICE_WIDTH } from './OptionCurrencySelectItem';
import { orderCurrencyPairs } from './orderCurrencyPairs';

interface OptionCurrencySelectProps {
  isOpen: boolean;
  onDismiss: () => void;
  onCurrencyPairPress: (currencyPair: string) => void;
}

/** A sheet with all currencies and pairs that have options. */
export const OptionCurrencySelect = memo(function OptionCurrencySelect({
  isOpen,
  onDismiss,
  onCurrencyPairPress,
}: OptionCurrencySelectProps) {
  const pairs = useAppSelector(optionsCurrencyPairsSelector);
  const options = useMemo(() => orderCurrencyPairs(pairs).map((value) => ({ value })), [pairs]);
  return (
    <BottomSheetSelectList
      isOpen={isOpen}
      onClose={onDismiss}
      title={t('OptionCurrencySelect.options')}
      options={options}
      onChange={onCurrencyPairPress}
      buttonText={t('OptionCurrencySelect.cancel')}
      buttonVariant="secondary"
      ListHeaderComponent={
        <ListHeader style={styles.header}>
          <ListHeaderItem text={t('OptionCurrencySelect.currency')} />
          <HStack>
            <ListHeaderItem text={t('OptionCurrencySelect.zivx')} />
            <ListHeaderItem text={t('OptionCurrencySelect.indexPrice')} style={styles.price} />
          </HStack>
        </ListHeader>
      }
      renderItem={({ value }, _, isLast) => (
        <OptionCurrencySelectItem currencyPair={value} onPress={onCurrencyPairPress} isLast={isLast} />
      )}
    />
  );
});

const styles = StyleSheet.create({
  header: { paddingHorizontal: 0, borderBottomWidth: 0, backgroundColor: 'transparent' },
  price: { width: PRICE_WIDTH, textAlign: 'right' },
});
