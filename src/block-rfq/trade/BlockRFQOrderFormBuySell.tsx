/*
 * Decides which sides can be traded at the entered price and spells out what each side does to
 * every leg. A trigger order needs only a price, since it waits for a quote; a fill-or-kill order
 * needs a quote that the price already reaches. The chosen side goes up through `onPress`, and the
 * parent adds the price.
 */
import { StyleSheet, View } from 'react-native';
import type { BlockRfqHedge, BlockRfqLeg, BlockRfqOrder } from '../../api-client/types/blockRfq';
import type { Direction } from '../../api-client/types/instruments';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { capitalizeFirstLetter } from '../../model/capitalizeFirstLetter';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';

type Props = {
  timeInForce: BlockRfqOrder['time_in_force'];
  /** Undefined while the field has no valid price */
  price: number | undefined;
  /**
   * Undefined when nobody bids, which rules out an immediate sell.
   */
  bestBid: number | undefined;
  bestAsk: number | undefined;
  legs: readonly BlockRfqLeg[];
  hedge?: BlockRfqHedge;
  /** A trade is being confirmed or sent */
  isBlocked: boolean;
  onPress: (direction: Direction) => void;
};

/** The buttons to buy and sell the structure, with what each does to its legs. */
export function BlockRFQOrderFormBuySell({ timeInForce, price, bestBid, bestAsk, isBlocked, ...props }: Props) {
  // A trigger order skips the quote checks below, so it can be placed while there are no quotes at
  // all.
  const isTrigger = timeInForce === 'good_til_cancelled';
  // The notice needs both sides to be empty. With one quote the buttons stay, and the side without
  // a quote is disabled.
  if (!isTrigger && bestBid === undefined && bestAsk === undefined) {
    return (
      <Typography variant="body3" color={theme.color.lightGray[200]} style={styles.notice} testID="rfq-not-offered">
        {t('BlockRFQOrderFormBuySell.notOffered')}
      </Typography>
    );
  }
  // Shared by both sides; a price of 0 counts as a price.
  const hasPrice = price !== undefined && !isBlocked;
  // A buyer must pay at least the best ask: with an ask of 0.05, a price of 0.05 or 0.06 enables
  // the button and 0.04 does not.
  const canBuy = hasPrice && (isTrigger || (bestAsk !== undefined && price >= bestAsk));
  // The mirror image: a seller must accept the best bid or less. With a bid of 0.04 and an ask of
  // 0.05, a price of 0.045 enables neither side.
  const canSell = hasPrice && (isTrigger || (bestBid !== undefined && price <= bestBid));
  return (
    <HStack space={1} alignItems="flex-start">
      <Side {...props} side="buy" isDisabled={!canBuy} />
      <Side {...props} side="sell" isDisabled={!canSell} />
    </HStack>
  );
}

type SideProps = Pick<Props, 'legs' | 'hedge' | 'onPress'> & { side: Direction; isDisabled: boolean };

/**
 * One button with a line for each leg and the hedge beneath it. Lines are keyed by instrument
 * name, so a structure must not hold the same instrument twice.
 */
function Side({ side, isDisabled, legs, hedge, onPress }: SideProps) {
  const isBuy = side === 'buy';
  return (
    <View style={styles.side}>
      <Button
        small
        variant={isBuy ? 'success' : 'error'}
        isDisabled={isDisabled}
        onPress={() => onPress(side)}
        testID={`rfq-${side}`}
      >
        {t(isBuy ? 'BlockRFQOrderFormBuySell.buy' : 'BlockRFQOrderFormBuySell.sell')}
      </Button>
      {legs.map((leg) => (
        <Line key={leg.instrument_name} {...leg} side={side} isDisabled={isDisabled} />
      ))}
      {hedge && <Line {...hedge} side={side} isDisabled={isDisabled} />}
    </View>
  );
}

type LineProps = Pick<BlockRfqLeg, 'instrument_name' | 'direction'> & Pick<SideProps, 'side' | 'isDisabled'>;

/** Selling the structure reverses the side of every leg, and of the hedge. */
function Line({ instrument_name, direction, side, isDisabled }: LineProps) {
  // True when the two directions agree. A 'sell' leg in a sold structure gives false === false, so
  // it is bought; a 'buy' leg in a sold structure is sold.
  const isBought = (direction === 'buy') === (side === 'buy');
  return (
    <Typography
      variant="body4"
      numberOfLines={1}
      color={isDisabled ? theme.color.lightGray[300] : theme.color[isBought ? 'success' : 'error'][200]}
      style={side === 'sell' && styles.atRight}
    >
      {`${capitalizeFirstLetter(isBought ? 'buy' : 'sell')} ${formatInstrumentName(instrument_name)}`}
    </Typography>
  );
}

const styles = StyleSheet.create({
  notice: { textAlign: 'center', paddingVertical: 8 },
  side: { flex: 1, gap: 4 },
  atRight: { textAlign: 'right' },
});
