/*
 * Draws one public trade as a row: its price with an optional icon, its amount and its time. The
 * instrument's name gives the decimals, the store gives the unit, and the direction of the trade
 * gives one colour that price and icon share. The row is memoized, so a re-render of the list
 * skips it as long as it gets the same trade object and index.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { PublicTradeRecord } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { dayjs } from '../../platform/dates/dayjs';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { columns } from './columns';

/**
 * A combo id wins over the block ids: a trade with both `combo_trade_id` and `block_trade_id` gets
 * 'copy'. With none of the three, the result is undefined and the row leaves the icon out.
 */
function iconOf({ combo_trade_id, block_trade_id, block_rfq_id }: PublicTradeRecord) {
  if (combo_trade_id) return 'copy';
  return block_trade_id || block_rfq_id ? 'block' : undefined;
}

type RecentTradesItemProps = {
  item: PublicTradeRecord;
  /** The place in the list, for the stripes */
  index: number;
};

export const RecentTradesItem = memo(function RecentTradesItem({ item, index }: RecentTradesItemProps) {
  const { instrument_name, price, amount, direction, timestamp } = item;
  const { priceDecimals, sizeDecimals } = getDecimalsAndSteps(instrument_name);
  // Stays undefined while the store has no such instrument, so the price can render before the
  // inventory is there.
  const unit = useInstrumentObj(instrument_name)?.quote_currency;
  const color = theme.color[direction === 'buy' ? 'success' : 'error'][200];
  const icon = iconOf(item);
  const formatLocal = useLocalFormat();
  // Both times go through the same formatter, cut down to the day, so equal strings mean one
  // calendar day whatever the hours. A match leaves the date out of the time column.
  const [day, today] = [timestamp, Date.now()].map((time) => formatLocal(time, 'YYYY-MM-DD'));
  return (
    <HStack
      space={1}
      style={[columns.row, styles.row, index % 2 === 0 && styles.band]}
      testID={`recent-trade-${item.trade_id}`}
    >
      <HStack space={0.5} style={columns.price}>
        <Numbergraphy value={price} decimals={priceDecimals} unit={unit} color={color} variant="body3" />
        {icon && <Icon name={icon} size={16} color={color} />}
      </HStack>
      <HStack style={columns.amount}>
        <Numbergraphy value={amount} decimals={sizeDecimals} variant="body3" />
      </HStack>
      <Typography variant="body3" color={theme.color.lightGray[200]} numberOfLines={1} style={columns.time}>
        {dayjs.utc(timestamp).format(day === today ? 'HH:mm:ss' : 'HH:mm:ss, D MMM YYYY')}
      </Typography>
    </HStack>
  );
});

const styles = StyleSheet.create({
  row: { paddingVertical: 4 },
  band: { backgroundColor: theme.color.darkGray[80], borderRadius: theme.space(0.5) },
});
