/*
 * Lays out a search row, the list of combo books and a category bar, and owns the three filters
 * that connect them. The currency select, the search input and the bar write one filter apiece,
 * and the list gets all three as props. The state lives in this component alone, so a newly
 * mounted screen starts again with BTC, no text and all categories.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '../design-system/inputs/SearchInput';
import { HStack } from '../design-system/layout/HStack';
import { t } from '../i18n/translate';
import { CurrencySelect } from '../trading/filters/CurrencySelect';
import { ComboBookListFilterBar } from './screen/ComboBookListFilterBar';
import type { CategoryFilter } from './screen/ComboBooksCategorySelect';
import { CombosList } from './screen/CombosList';

/** The combo books of a currency or pair: a page of the options tab. */
export function CombosListScreen() {
  // Either a currency such as BTC or a pair such as SOL_USDC.
  const [currencyPair, setCurrencyPair] = useState('BTC');
  // Passed on exactly as typed. A leading space counts as part of the search text.
  const [filterValue, setFilterValue] = useState('');
  const [category, setCategory] = useState<CategoryFilter>('all');
  return (
    <View style={styles.page}>
      <HStack space={1} style={styles.top}>
        <CurrencySelect
          kind="COMBO_BOOK"
          currency={currencyPair}
          onChange={setCurrencyPair}
          hideAll
          shouldSort={false}
          showAdditionalInfo={false}
          containerStyle={styles.currency}
          customSelectProps={{ testID: 'combo-currency' }}
        />
        <View style={styles.search}>
          <SearchInput
            value={filterValue}
            onChangeText={setFilterValue}
            placeholder={t('comboBooks.search')}
            testID="combo-search"
          />
        </View>
      </HStack>
      <CombosList currencyPair={currencyPair} filterValue={filterValue} categoryFilter={category} />
      <ComboBookListFilterBar selectedCategory={category} setSelectedCategory={setCategory} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { paddingHorizontal: 12, paddingVertical: 8 },
  // Wide enough for pairs
  currency: { width: 'auto', minWidth: 90 },
  search: { flex: 1 },
});
