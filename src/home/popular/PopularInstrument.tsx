/*
 * Renders one row of the popular list: the coin's icon, the name above the dollar volume, and the
 * last price above the 24-hour change. The figures come from the ticker, while the currencies and
 * the number of price decimals are derived from the instrument's name. A missing figure doesn't
 * remove the row, since each has its own fallback. The row's height is fixed and exported, because
 * the list reserves its space with it.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Kind } from '../../api-client/types/enums';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatNumber } from '../../model/numbers/formatNumber';
import { InstrumentName } from '../../trading/market-rows/InstrumentName';
import { InstrumentPressable } from '../../trading/market-rows/InstrumentPressable';
import { useInstrumentParts } from '../../trading/orders/useInstrumentParts';
import type { PopularTickerRecord, TickersParams } from './getAllTickers';

/** px */
export const POPULAR_ROW_HEIGHT = 73;

type PopularInstrumentProps = {
  tickerData: PopularTickerRecord;
  instrumentType: TickersParams['instrument'];
  /**
   * The row is memoized, so pass a stable function: a new one on each render of the list would
   * re-render each row.
   */
  onPress: (instrumentName: string) => void;
};

/**
 * Futures bring their volume in dollars. For options it is derived: a volume of 120 at an index
 * price of 60,000 gives 7,200,000. If either factor is undefined or 0, the chain stops there and
 * returns it, and the row then shows a dash because both are falsy.
 */
function volumeInDollars({ stats, index_price }: PopularTickerRecord, kind: string): number | undefined {
  if (kind === Kind.future) return stats.volume_usd;
  return stats.volume && index_price && stats.volume * index_price;
}

export const PopularInstrument = memo(function PopularInstrument({
  tickerData,
  instrumentType,
  onPress,
}: PopularInstrumentProps) {
  const { instrument_name: name, last_price, stats } = tickerData;
  // Can be undefined, hence the optional access where the icon and the price's unit are chosen.
  const parts = useInstrumentParts(name);
  // An unknown change counts as 0, so it looks like an unchanged price.
  const change = stats.price_change ?? 0;
  const color = usePositiveNegativeColorForNumber(change);
  const volume = volumeInDollars(tickerData, instrumentType);

  // The plus sign is a text of its own in front of the number and has the same colour. A change of
  // 2.5 gets one, while 0 and -2.5 don't.
  return (
    <InstrumentPressable instrumentName={name} onPress={onPress} testID={`popular-${name}`} style={styles.row}>
      <Icon name={getCurrencyIconName(parts?.base_currency)} size={32} color="none" />
      <VStack space={0.5} style={styles.names}>
        <InstrumentName variant="subtitle1" name={formatInstrumentName(name)} />
        <Typography variant="body3" color={theme.color.lightGray[80]}>
          {volume ? `$${formatNumber(volume, 0)}` : '-'}
        </Typography>
      </VStack>
      <VStack space={0.5} alignItems="flex-end">
        <Numbergraphy
          variant="subtitle1"
          value={last_price}
          decimals={getDecimalsAndSteps(name).priceDecimals}
          unit={parts?.quote_currency}
        />
        <HStack>
          {change > 0 && (
            <Typography variant="body3" color={color}>
              +
            </Typography>
          )}
          <Numbergraphy variant="body3" value={change} decimals={2} unit="%" color={color} />
        </HStack>
      </VStack>
    </InstrumentPressable>
  );
});

/**
 * With minWidth 0 the column of names may become narrower than its text, so a long name gives way
 * instead of pushing the price out of the row.
 */
const styles = StyleSheet.create({
  row: {
    height: POPULAR_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
  names: { flex: 1, minWidth: 0 },
});
