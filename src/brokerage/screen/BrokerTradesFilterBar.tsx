/*
 * Lets the user pick the currency of a list of broker trades and, where the parent passes a search
 * handler, type a search text. It holds no state: both values come from the parent, and each
 * change goes back through its callback.
 */
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '../../design-system/inputs/SearchInput';
import { HStack } from '../../design-system/layout/HStack';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';

type Props = {
  /** "ALL" or a currency */
  currency: string;
  onChangeCurrency: (currency: string) => void;
  searchQuery?: string;
  /** Without it there is no search field */
  onChangeSearchQuery?: (query: string) => void;
};

/**
 * The select gets the currency in upper case, so "btc" and "BTC" choose the same entry.
 */
export const BrokerTradesFilterBar = ({ currency, onChangeCurrency, searchQuery, onChangeSearchQuery }: Props) => (
  <HStack space={1} style={styles.bar}>
    <CurrencySelect
      kind="BLOCK"
      currency={currency.toUpperCase()}
      onChange={onChangeCurrency}
      customSelectProps={{ testID: 'broker-trades-currency' }}
    />
    {onChangeSearchQuery && (
      <View style={styles.search}>
        <SearchInput inputValue={searchQuery} onChangeText={onChangeSearchQuery} testID="broker-trades-search" />
      </View>
    )}
  </HStack>
);

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12, paddingVertical: 8 },
  search: { flex: 1 },
});
