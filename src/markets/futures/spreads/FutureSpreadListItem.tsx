/*
 * Draws one futures spread as a pressable row: currency icon, the two legs, and either the mark
 * price or the best bid and ask with their amounts. The legs come from the spread record and are
 * worked out once per record, while the figures come from a live ticker. The ticker is read in the
 * inner figures component, so a tick re-renders the figures and leaves the icon and the leg names
 * alone. The same legs map feeds both parts, and without an entry for the spread the figures stay
 * blank.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Icon } from '../../../design-system/press/Icon';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { useTicker } from '../../../live/useTicker';
import { getCurrencyIconName } from '../../../model/currencies/coinLogos';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import type { ComboDetailsRecord } from '../../../store/inventory/InventoryState';
import { formatComboDecimalPlaces, NumericFieldType } from '../../../trading/formatComboDecimalPlaces';
import { InstrumentName } from '../../../trading/market-rows/InstrumentName';
import { MarketRow } from '../../../trading/market-rows/MarketRow';
import { extractLegs, type SpreadLegs } from './extractLegs';
import { mapTickerToListData } from './spreadFigures';

interface FutureSpreadListItemProps {
  futureSpread: ComboDetailsRecord;
  onPress: (instrumentName: string) => void;
  /** Instead of the best bid and ask */
  isShowingMarkPrice?: boolean;
}

const { success, error, darkGray } = theme.color;

/**
 * Memoized, so a parent render skips the row as long as the record, the press handler and the
 * price mode keep their identity. An inline handler passed as onPress would defeat this.
 */
export const FutureSpreadListItem = memo(function FutureSpreadListItem({
  futureSpread,
  onPress,
  isShowingMarkPrice,
}: FutureSpreadListItemProps) {
  const { instrumentName: name } = futureSpread;
  // The helper takes a list, so one spread gives a map with a single entry under its own name.
  // Memoizing keeps the map's identity between renders of the same record.
  const legs = useMemo(() => extractLegs([futureSpread]), [futureSpread]);
  return (
    <MarketRow instrumentName={name} onPress={onPress}>
      <Icon name={getCurrencyIconName(ZolvantTypes.getInstrumentData(name)?.currency)} />
      <VStack style={styles.legs}>
        <Leg ratio="+1" color={success[200]} name={legs[name]?.long} />
        <Leg ratio="-1" color={error[200]} name={legs[name]?.short} />
      </VStack>
      <Figures name={name} legs={legs} isShowingMarkPrice={isShowingMarkPrice} />
    </MarketRow>
  );
});

/**
 * The ratio is drawn even when the leg's name is missing, so both lines of the row stay in place.
 */
const Leg = ({ ratio, color, name }: { ratio: string; color: string; name: string | undefined }) => (
  <HStack space={0.5}>
    <Typography variant="subtitle1" color={color} style={styles.ratio}>
      {ratio}
    </Typography>
    {name && <InstrumentName variant="subtitle1" name={name} />}
  </HStack>
);

interface FiguresProps extends Pick<FutureSpreadListItemProps, 'isShowingMarkPrice'> {
  name: string;
  legs: Record<string, SpreadLegs>;
}

/**
 * Subscribes by the spread's own name, not by the names of its legs. The mapped data is undefined
 * until a ticker has arrived, which is why each read below uses optional chaining.
 */
function Figures({ name, legs, isShowingMarkPrice }: FiguresProps) {
  const data = mapTickerToListData(useTicker(name), legs);
  if (isShowingMarkPrice) return <Typography variant="subtitle1">{data?.mark_price || '-'}</Typography>;

  // Turns a missing value into a dash and formats the others by the rules of this spread. With a
  // tick size of 0.01 a bid of -12.5 reads "-12.50"; an ask whose amount is 0 has lost its price
  // in the mapping and reads "-".
  const show = (value: number | undefined, type: NumericFieldType) => formatComboDecimalPlaces(name, value, type);
  const { Price, Amount } = NumericFieldType;
  return (
    <HStack space={1}>
      <VStack style={styles.column}>
        <Typography variant="subtitle1" color={success[200]} style={styles.bid}>
          {show(data?.best_bid_price, Price)}
        </Typography>
        <Typography style={styles.bid}>{show(data?.best_bid_amount, Amount)}</Typography>
      </VStack>
      <View style={styles.separator} />
      <VStack style={styles.column}>
        <Typography variant="subtitle1" color={error[200]}>
          {show(data?.best_ask_price, Price)}
        </Typography>
        <Typography>{show(data?.best_ask_amount, Amount)}</Typography>
      </VStack>
    </HStack>
  );
}

/**
 * The fixed column width keeps bids and asks aligned from row to row whatever their digits. The
 * legs take the rest, and minWidth 0 lets them shrink below the width of their text.
 */
const styles = StyleSheet.create({
  legs: { flex: 1, minWidth: 0 },
  ratio: { minWidth: 16, textAlign: 'right' },
  column: { width: 60 },
  bid: { textAlign: 'right' },
  separator: { width: 1, height: 28, backgroundColor: darkGray[10] },
});
