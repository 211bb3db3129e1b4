/*
 * Draws one row of the legs table: a bar with the direction, the instrument, its ratio or amount,
 * and its price. A leg and a hedge share the layout but not the figures: a leg shows a signed
 * ratio and a coloured price, a hedge an unsigned amount and a grey price in dollars. The colour
 * depends on two directions together, that of the leg within the structure and that of the user.
 */
import { StyleSheet, View } from 'react-native';
import type { Direction } from '../../../api-client/types/instruments';
import { HStack } from '../../../design-system/layout/HStack';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../../model/numbers/DecimalsAndSteps';
import { formatExact } from '../../../model/numbers/formatNumber';
import { DirectionBar } from '../../../trading/block-legs/BlockTradeLegRow';

type Props = {
  instrumentName: string;
  legDirection: Direction;
  /** The user's side of the whole structure */
  direction: Direction;
  price?: number;
  /**
   * Used for legs alone; a hedge shows `amount` instead.
   */
  ratio?: number;
  isHedge?: boolean;
  /** The hedge's amount */
  amount?: number;
};

const grey = theme.color.lightGray[200];

/** A leg or the hedge with its own price, green if the user bought it. */
export function LegRow({ instrumentName, legDirection, direction, price, ratio = 0, isHedge, amount = 0 }: Props) {
  // The parts may be undefined, hence the optional access below. Futures and hedges are priced in
  // USD, whatever their quote currency; other instruments use their own.
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  const { priceDecimals } = getDecimalsAndSteps(instrumentName, { isBlockTrade: true });
  // Selling a structure reverses its legs, so equal directions mean that the user bought. Buy with
  // buy and sell with sell are green; a "buy" leg of a structure that was sold is red.
  const legColor = theme.color[legDirection === direction ? 'success' : 'error'][200];
  return (
    <HStack space={1} testID={isHedge ? 'quoted-hedge' : 'quoted-leg'}>
      <HStack space={1} style={styles.name}>
        <DirectionBar direction={legDirection} />
        <Typography variant="body4" color={grey} style={styles.text}>
          {instrumentName}
        </Typography>
      </HStack>
      <Typography variant="body4" color={grey}>
        {isHedge ? formatExact(amount) : `${legDirection === 'buy' ? '+' : '-'}${formatExact(ratio)}`}
      </Typography>
      <View style={styles.price}>
        <Numbergraphy
          value={price}
          decimals={priceDecimals}
          unit={isHedge || parts?.isFuture ? 'USD' : parts?.quote_currency}
          variant="body4SemiBold"
          color={isHedge ? grey : legColor}
        />
      </View>
    </HStack>
  );
}

/**
 * The name takes the space that is left, and the minimum width keeps short prices in one column,
 * aligned to the right.
 */
const styles = StyleSheet.create({
  name: { flex: 1 },
  text: { flexShrink: 1 },
  price: { minWidth: 88, alignItems: 'flex-end' },
});
