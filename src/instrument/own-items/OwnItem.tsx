/*
 * Lays out one holding or order as a small card: the instrument's name on top, then direction,
 * amount and price in a row. The name alone decides the format, as decimals, units and the choice
 * between contracts and plain amounts are derived from it.
 */
import { StyleSheet } from 'react-native';
import type { Direction } from '../../api-client/types/instruments.ts';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts.ts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps.ts';
import { directionLabels } from '../../trading/orders/orderLabels';

type OwnItemProps = {
  instrumentName: string;
  /**
   * With 'zero' there is neither a buy nor a sell, so the label stays empty instead of being
   * looked up in directionLabels.
   */
  direction: Direction | 'zero';
  /**
   * Passed in unconverted: a caller that had already turned it into contracts would have it
   * converted twice.
   */
  amount: number;
  price: number | undefined;
};

/** A position, order or trade, until these have cards. */
export function OwnItem({ instrumentName, direction, amount, price }: OwnItemProps) {
  // Where the name gives no parts, the empty object on the next line still lets
  // getPriceAndSizeInfo be called and its result be destructured.
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  const { sizeDecimals, sizeUnit, priceDecimals, priceUnit } = getPriceAndSizeInfo(parts ?? {});
  // Decides two things that must agree: whether the amount is converted, and whether it is shown
  // with 0 decimals or with those of the instrument.
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  // Everything but 'buy' gets the error colour, including 'zero', where the empty label leaves
  // nothing to colour.
  const isBuy = direction === 'buy';
  return (
    <VStack space={0.5} style={styles.item} testID="own-item">
      <Typography variant="body4" color={theme.color.lightGray[200]} numberOfLines={1}>
        {formatInstrumentName(instrumentName)}
      </Typography>
      <HStack space={1} justifyContent="space-between">
        <Typography variant="body1Bold" color={theme.color[isBuy ? 'success' : 'error'][200]}>
          {direction === 'zero' ? '' : directionLabels[direction]}
        </Typography>
        <Numbergraphy
          value={isInContracts ? getAmountInContracts(instrumentName, amount) : amount}
          decimals={isInContracts ? 0 : sizeDecimals}
          unit={sizeUnit}
        />
        <Numbergraphy value={price} decimals={priceDecimals} unit={priceUnit} />
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  item: { padding: 12, borderRadius: 8, backgroundColor: theme.color.darkGray[80] },
});
