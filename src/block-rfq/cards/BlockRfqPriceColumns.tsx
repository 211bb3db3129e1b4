/*
 * Lays out the prices of a structure in three columns of equal width, with the mark price in the
 * middle. The caller supplies the best quotes as finished nodes, while the implied prices and the
 * mark price are drawn here from the figures. If the caller passes a press handler, the outer
 * columns report which side was pressed; the middle one never reacts.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockFigures } from '../../model/block-rfq/calculateBlock';
import { BlockRFQImpliedBidAsk } from './BlockRFQImpliedBidAsk';
import { StructurePrice } from './StructurePrice';

type Props = Omit<BlockFigures, 'greeks'> & {
  legs: readonly { instrument_name: string }[];
  /** The best quotes */
  bid: ReactNode;
  ask: ReactNode;
  /**
   * Optional: without it, the bid and ask columns are plain views.
   */
  onPress?: (side: 'bid' | 'ask') => void;
};

/** Bid, mark price and ask of a structure, with the implied bid and ask below. */
export function BlockRfqPriceColumns({ legs, bid, ask, mark, impliedBid, impliedAsk, onPress }: Props) {
  // `onPress &&` hands undefined to the column if there is no handler. A wrapper function passed
  // regardless would make the column pressable with nothing to call.
  return (
    <HStack alignItems="stretch">
      <Column onPress={onPress && (() => onPress('bid'))}>
        {bid}
        <BlockRFQImpliedBidAsk legs={legs} orderType="bid" value={impliedBid} />
      </Column>
      <Column style={styles.middle}>
        <Typography variant="helperText" color={theme.color.lightGray[200]}>
          {t('BlockRFQCard.markPrice')}
        </Typography>
        <StructurePrice legs={legs} price={mark} typographyVariant="body1Bold" iconSize={14} />
      </Column>
      <Column onPress={onPress && (() => onPress('ask'))}>
        {ask}
        <BlockRFQImpliedBidAsk legs={legs} orderType="ask" value={impliedAsk} />
      </Column>
    </HStack>
  );
}

type ColumnProps = { children: ReactNode; onPress?: () => void; style?: StyleProp<ViewStyle> };

/**
 * The presence of `onPress` picks the element; both variants share the same styles, so the layout
 * doesn't depend on it.
 */
const Column = ({ children, onPress, style }: ColumnProps) =>
  onPress ? (
    // The card around it can be pressed, too: keyboards and screen readers need only one of the two
    <Pressable accessible={false} tabIndex={-1} blockSwipe onPress={onPress} style={[styles.column, style]}>
      {children}
    </Pressable>
  ) : (
    <View style={[styles.column, style]}>{children}</View>
  );

/**
 * The stretched row gives the columns the same height, so the side borders of the middle one run
 * over the full height as dividers.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  middle: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: theme.color.darkGray[10] },
});
