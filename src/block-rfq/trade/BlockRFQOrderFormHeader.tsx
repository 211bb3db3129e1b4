/*
 * Shows the best bid, the mark and the best ask side by side, each as a button that puts its price
 * into the form. `Quote` adds makers, expiry and yield to the plain `Column` that the mark uses
 * directly. Colours tell whether the price in the form would trade against a quote now, so they
 * change with both the price and the time in force.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqLeg, BlockRfqOrder } from '../../api-client/types/blockRfq';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { StructurePrice } from '../cards/StructurePrice';
import { QuoteExpiryTimer } from './QuoteExpiryTimer';

type Props = {
  /** The price in the form */
  price: number | undefined;
  timeInForce: BlockRfqOrder['time_in_force'];
  /** Undefined without a quote */
  bestBid: number | undefined;
  /**
   * Belongs to the best bid alone, unlike `bidsMakers`, which covers that whole side.
   */
  bestBidExpiry?: number;
  bestBidYield?: string;
  bestAsk: number | undefined;
  bestAskExpiry?: number;
  bestAskYield?: string;
  /** The makers of all quotes on that side */
  bidsMakers: readonly string[];
  asksMakers: readonly string[];
  /**
   * Chooses between the name of a maker and a mere count of makers.
   */
  shouldShowMakers: boolean;
  legs: readonly BlockRfqLeg[];
  /** Undefined until the tickers of all legs have arrived */
  mark: number | undefined;
  isBasisTrade: boolean;
  setPrice: (price: number) => void;
};

const { success, error, lightGray, darkGray } = theme.color;

/** The best quotes and the mark price; a press copies one into the price field. */
export function BlockRFQOrderFormHeader({ price, timeInForce, bestBid, bestAsk, mark, setPrice, ...props }: Props) {
  const { legs, shouldShowMakers, isBasisTrade } = props;
  // A quote turns white once the price reaches it, so that a trade would fill at once
  const isImmediate = timeInForce === 'fill_or_kill' && price !== undefined;
  // Goes to all three columns; the additions in `side` are meant for the two quotes only.
  const shared = { legs, setPrice };
  const side = { ...shared, shouldShowMakers, isBasisTrade };
  return (
    <HStack space={1} justifyContent="space-between" alignItems="flex-start">
      <Quote
        {...side}
        label={t('BlockRFQOrderFormHeader.bestBid')}
        value={bestBid}
        color={isImmediate && bestBid !== undefined && price <= bestBid ? undefined : success[100]}
        makers={props.bidsMakers}
        expiry={props.bestBidExpiry}
        yieldText={props.bestBidYield}
        yieldColor={success[200]}
        testID="quote-bid"
      />
      <Column {...shared} label={t('BlockRFQOrderFormHeader.mark')} value={mark} testID="quote-mark" />
      <Quote
        {...side}
        label={t('BlockRFQOrderFormHeader.bestAsk')}
        value={bestAsk}
        color={isImmediate && bestAsk !== undefined && price >= bestAsk ? undefined : error[100]}
        makers={props.asksMakers}
        expiry={props.bestAskExpiry}
        yieldText={props.bestAskYield}
        yieldColor={error[200]}
        testID="quote-ask"
      />
    </HStack>
  );
}

/**
 * What the mark and the quotes have in common. `value` is both the price displayed and the one
 * copied on a press.
 */
type ColumnProps = Pick<Props, 'legs' | 'setPrice'> & {
  label: string;
  value: number | undefined;
  /**
   * Left out for the mark, and undefined for a quote that the price has reached. In fill-or-kill
   * mode with a best bid of 0.04, a price of 0.04 or 0.03 drops the green, while 0.045 keeps it.
   */
  color?: string;
  /**
   * Puts the price on a filled card and lets the column shrink; the mark has neither.
   */
  isInCard?: boolean;
  testID: string;
  children?: ReactNode;
};

/**
 * Without a value the column shows a dash and cannot be pressed. The tests compare with undefined,
 * so a price of 0 is displayed and copied like any other. The check inside `onPress` also narrows
 * the type for `setPrice`.
 */
function Column({ legs, setPrice, label, value, color, isInCard, testID, children }: ColumnProps) {
  return (
    <Pressable
      role="button"
      // A quote may move under the finger
      usesTouchStartHandler
      disabled={value === undefined}
      onPress={() => value !== undefined && setPrice(value)}
      style={[styles.column, isInCard && styles.quote]}
      testID={testID}
    >
      <Grey>{label}</Grey>
      <View style={isInCard ? styles.card : styles.value}>
        {value === undefined ? (
          <Grey>-</Grey>
        ) : (
          <StructurePrice legs={legs} price={value} isExact typographyVariant="body3Bold" color={color} />
        )}
      </View>
      {children}
    </Pressable>
  );
}

type QuoteProps = ColumnProps &
  Pick<Props, 'shouldShowMakers' | 'isBasisTrade'> & {
    makers: readonly string[];
    expiry?: number;
    yieldText?: string;
    /**
     * Separate from the price's colour, so the yield keeps its shade when the price turns white.
     */
    yieldColor: string;
  };

/**
 * Wraps a card column and fills the space below the price. With names allowed, only the first
 * maker is shown; otherwise three makers read as a count of 3. The expiry is turned into a boolean
 * first, because a bare 0 would be rendered as text outside a text element. The yield needs both a
 * basis trade and a value.
 */
function Quote({ shouldShowMakers, isBasisTrade, makers, expiry, yieldText, yieldColor, ...column }: QuoteProps) {
  return (
    <Column {...column} isInCard>
      <HStack space={0.5} style={styles.makers}>
        <Grey>{shouldShowMakers ? makers[0] : `${t('BlockRFQOrderFormHeader.makers')}: ${makers.length}`}</Grey>
        {!!expiry && <QuoteExpiryTimer expiryTimestamp={expiry} />}
      </HStack>
      {isBasisTrade && yieldText && (
        <HStack space={0.5}>
          <Grey>{`${t('BlockRFQOrderFormHeader.yield')}:`}</Grey>
          <Typography variant="body4Bold" color={yieldColor}>
            {yieldText}
          </Typography>
        </HStack>
      )}
    </Column>
  );
}

/**
 * Accepts undefined because the first maker may not exist when a side has no quotes. One line with
 * shrinking cuts long names off instead of wrapping them.
 */
const Grey = ({ children }: { children: string | undefined }) => (
  <Typography variant="body4" color={lightGray[200]} numberOfLines={1} style={styles.text}>
    {children}
  </Typography>
);

/**
 * The minimum height of `makers` reserves the line whether or not a timer is in it.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 4 },
  // Makers may have long names, which must not push a price aside
  quote: { flexShrink: 1 },
  text: { flexShrink: 1 },
  value: { paddingVertical: 6 },
  card: {
    minWidth: 100,
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: darkGray[40],
  },
  makers: { minHeight: 16, maxWidth: '100%' },
});
