/*
 * Lays out the three column titles above the trades; widths, alignment and side padding come from
 * the same `columns` styles that the rows use, so a change there moves titles and figures
 * together.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';
import { columns } from './columns';

export function RecentTradesHeader() {
  return (
    <HStack space={1} style={[columns.row, styles.titles]}>
      <ListHeaderItem text={t('tradeInstrumentScreen.recentTrades.price')} style={columns.price} />
      <ListHeaderItem text={t('tradeInstrumentScreen.recentTrades.amount')} style={columns.amount} />
      <ListHeaderItem text={t('tradeInstrumentScreen.recentTrades.time')} style={columns.time} />
    </HStack>
  );
}

const styles = StyleSheet.create({ titles: { paddingVertical: 8 } });
