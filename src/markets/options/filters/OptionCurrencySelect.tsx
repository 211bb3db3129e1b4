/*
 * Shows the option currencies from the store in a bottom sheet, with one row per currency or pair
 * under a three-column header. The store's list is sorted, wrapped into select options and handed
 * to the list, which renders a row for each. Whether the sheet is open is up to the parent, which
 * also receives the pressed pair.
 */
import { memo, useMemo } from 'react';
import { BottomSheetSelectList } from '../../../design-system/select/BottomSheetSelectList';
import { t } from '../../../i18n/translate';
import { useAppSelector } from '../../../store/hooks';
import { optionsCurrencyPairsSelector } from '../../../store/selectors/inventorySelectors';
import { CurrencySelectHeader } from '../../../trading/filters/CurrencySelectHeader';
import { OptionCurrencySelectItem } from './OptionCurrencySelectItem';

/** Currencies come before pairs, both in alphabetical order. */
const orderCurrencyPairs = (currencyPairs: readonly string[]): string[] =>
  [...currencyPairs].sort((a, b) => Number(a.includes('_')) - Number(b.includes('_')) || a.localeCompare(b));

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
  // ETH, BTC_USDC, BTC become BTC, ETH, BTC_USDC: the underscore counts as 1 and is compared
  // before the names. The sort works on a copy, since sorting in place would change the array held
  // by the store.
  const options = useMemo(() => orderCurrencyPairs(pairs).map((value) => ({ value })), [pairs]);
  return (
    <BottomSheetSelectList
      isOpen={isOpen}
      onClose={onDismiss}
      title={t('OptionCurrencySelect.options')}
      options={options}
      onChange={onCurrencyPairPress}
      buttonText={t('OptionCurrencySelect.cancel')}
      ListHeaderComponent={
        <CurrencySelectHeader
          titles={[
            t('OptionCurrencySelect.currency'),
            t('OptionCurrencySelect.zivx'),
            t('OptionCurrencySelect.indexPrice'),
          ]}
        />
      }
      renderItem={({ value }, _, isLast) => (
        <OptionCurrencySelectItem currencyPair={value} onPress={onCurrencyPairPress} isLast={isLast} />
      )}
    />
  );
});
