/*
 * Draws a market row for a future or a spot pair: icon, name, mark price, daily change and volume.
 * The row passes down only the instrument or its name, and each figure reads the ticker for
 * itself. A tick therefore goes past the memoized row and its icon, which render again only when
 * their own props change.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useTicker } from '../../live/useTicker';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatEquity } from '../../model/numbers/formatEquity';
import { MarketRow } from './MarketRow';

interface FutureListItemProps {
  /** A future or a spot pair */
  future: InstrumentRecord;
  /**
   * Pass the same function on each render, or memo can't spare the rows.
   */
  onPress: (instrumentName: string) => void;
}

export const FutureListItem = memo(function FutureListItem({ future, onPress }: FutureListItemProps) {
  const { instrument_name: name } = future;
  return (
    <MarketRow instrumentName={name} onPress={onPress}>
      <InstrumentIcon instrument={future} />
      <VStack style={styles.texts}>
        <Typography variant="subtitle1" numberOfLines={1}>
          {formatInstrumentName(name)}
        </Typography>
        <HStack>
          <View style={styles.price}>
            <MarkPrice future={future} />
          </View>
          <DailyChange name={name} />
        </HStack>
      </VStack>
      <DailyVolume name={name} />
    </MarketRow>
  );
});

/**
 * Defined at module level, so its identity never changes between a list's renders.
 */
export const renderFuture = (future: InstrumentRecord, onPress: FutureListItemProps['onPress']) => (
  <FutureListItem future={future} onPress={onPress} />
);

// Each figure subscribes to the ticker itself, so that a tick renders only texts

function MarkPrice({ future: { instrument_name: name, quote_currency } }: { future: InstrumentRecord }) {
  // The value is undefined until a ticker is there. Decimals come from the instrument and the unit
  // from its quote currency, so pairs with different price steps each keep their own precision.
  return (
    <Numbergraphy
      value={useTicker(name)?.mark_price}
      decimals={getDecimalsAndSteps(name).priceDecimals}
      unit={quote_currency}
      variant="subtitle1"
      color={theme.color.lightGray[80]}
    />
  );
}

function DailyChange({ name }: { name: string }) {
  const ticker = useTicker(name);
  // Keeps two cases apart: without a ticker the change stays undefined, while a ticker that lacks
  // the figure counts as 0. Both the number and its color follow from this value.
  const change = ticker && (ticker.stats?.price_change || 0);
  return (
    <Numbergraphy
      value={change}
      decimals={2}
      unit="%"
      variant="subtitle2"
      color={usePositiveNegativeColorForNumber(change)}
      // The digits of rising and falling markets stand in one column
      style={!!change && change < 0 && styles.negative}
    />
  );
}

function DailyVolume({ name }: { name: string }) {
  const volume = useTicker(name)?.stats?.volume_usd;
  // A volume of 0 and a missing one both show as "-".
  return <Typography variant="subtitle1">{volume ? `$${formatEquity(volume)}` : '-'}</Typography>;
}

/**
 * Its only prop is the record, so a row that renders for another reason, such as a new onPress,
 * leaves the icon alone as long as the record is the same object.
 */
const InstrumentIcon = memo(function InstrumentIcon({ instrument }: { instrument: InstrumentRecord }) {
  const base = getCurrencyIconName(instrument.base_currency);
  // Only spot pairs show both currencies; a future shows its base currency alone.
  if (instrument.kind !== 'spot') return <Icon name={base} />;
  // The order matters: the base icon is drawn second and so lies on top. Two icons of 16 in a box
  // of 24 overlap by 8 in each direction.
  return (
    <View style={styles.pair}>
      <Icon name={getCurrencyIconName(instrument.quote_currency)} size={16} style={styles.quote} />
      <Icon name={base} size={16} style={styles.base} />
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  price: { minWidth: 100 },
  // The width of the minus
  negative: { marginLeft: -4 },
  pair: { width: 24, height: 24 },
  base: { position: 'absolute', top: 0, left: 0 },
  quote: { position: 'absolute', bottom: 0, right: 0 },
});
