/*
 * Shows what an order would cost in margin next to the position already held. The margin comes
 * from a hook that gets the order's figures and is read for the chosen direction; the position is
 * selected from the store and brought to the unit in which the instrument is ordered. Pressing the
 * position hands its size to the parent, for example to fill in the amount. Accounts with
 * portfolio margin also get estimates that are requested per side and dropped when the amount
 * changes.
 */
import { StyleSheet } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { formatExact } from '../../model/numbers/formatNumber';
import { useAppSelector } from '../../store/hooks';
import {
  loadStatusSelector,
  portfolioMarginingEnabledSelector,
  positionForInstrumentSelector,
} from '../../store/selectors/userSelectors';
import { PostTradeImpact } from '../../trading/PostTradeImpact';
import useEstimatedPm from '../../trading/useEstimatedPm';
import { formatMargin } from './formatMargin';
import { useOrderFormMargins } from './useOrderFormMargins';

type Props = {
  instrumentName: string;
  orderAmount: number;
  /**
   * Null or undefined if there is no price to calculate with.
   */
  orderPrice: number | null | undefined;
  direction: Direction;
  /** Called with the size of the position, without its sign. */
  onPositionPress: (amount: number) => void;
};

/** The margin that the order needs, and the current position in the instrument. */
export function MarginsSection({ instrumentName, orderAmount, orderPrice, direction, onPositionPress }: Props) {
  const margins = useOrderFormMargins({ instrument: instrumentName, orderAmount, orderPrice });
  const isPortfolioMarginEnabled = useAppSelector(portfolioMarginingEnabledSelector);
  const position = useAppSelector((state) => {
    const record = positionForInstrumentSelector(state, instrumentName);
    // The absence of a record means two things. Once the positions are loaded it means a position
    // of 0, but before that the size is unknown, so the result is undefined and a dash is shown. A
    // record that is already there counts even if the load hasn't finished.
    const isKnown = record || loadStatusSelector(state, 'fetchPositions') === 'loaded';
    return isKnown ? getPositionSize(instrumentName, record) : undefined;
  });

  return (
    <VStack space={1}>
      <HStack space={0.5} style={{ flexWrap: 'wrap' }}>
        <Typography variant="body4" color={theme.color.lightGray[80]} style={styles.pill} testID="orderForm.margin">
          {`${t('FuturesMarginsSection.margin')}: ${formatMargin(instrumentName, margins?.[direction])}`}
        </Typography>
        <Pressable
          role="button"
          touchHeight={40}
          onPress={() => {
            // Skips both an unknown position and one of 0, as neither gives a usable amount. A
            // short position of -0.0005 is passed on as 0.0005, since the direction is chosen
            // separately.
            if (position) onPositionPress(Math.abs(position));
          }}
          testID="orderForm.position"
        >
          <Typography variant="body4" color={theme.color.primary[200]} style={styles.pill}>
            {`${t('FuturesMarginsSection.position')}: ${position === undefined ? '-' : formatExact(position)}`}
          </Typography>
        </Pressable>
      </HStack>
      {isPortfolioMarginEnabled && (
        <>
          <HorizontalDivider />
          {/* Keyed, so that a new amount clears the estimates for the previous one */}
          <Impact key={orderAmount} instrumentName={instrumentName} orderAmount={orderAmount} />
        </>
      )}
    </VStack>
  );
}

/**
 * Returns the signed size in the unit of the order form, so that it can serve as an order amount.
 * Without a record the size is 0.
 */
function getPositionSize(name: string, position: ReturnType<typeof positionForInstrumentSelector>): number {
  const { isLinear, isLinearOption } = ZolvantTypes.getInstrumentData(name) ?? {};
  // Linear instruments other than options keep the relevant figure in `size_currency`, the others
  // in `size`. Reading the wrong one would show a position in a different unit from the amount
  // field.
  const size = (isLinear && !isLinearOption ? position?.size_currency : position?.size) ?? 0;
  // Runs last, as it converts the size picked above. Instruments that are ordered in contracts get
  // the number of contracts, the others keep the size unchanged.
  return isAmountInContracts({ instrument: name }) ? getAmountInContracts(name, size) : size;
}

/**
 * A component of its own, because the estimates live in its hook. The parent's key on the amount
 * remounts it, which discards them: after a change from 10 to 20, no estimate for 10 can remain on
 * screen. Accounts without portfolio margin never run the hook.
 */
function Impact({ instrumentName, orderAmount }: Pick<Props, 'instrumentName' | 'orderAmount'>) {
  const { pmMargins, refresh, reset } = useEstimatedPm();
  return (
    <PostTradeImpact
      currency={ZolvantTypes.splitInstrument(instrumentName)?.currency ?? ''}
      pmMargins={pmMargins}
      onRefresh={(side) => refresh({ instrument: instrumentName, orderAmount }, side)}
      onReset={reset}
      isDisabled={!orderAmount}
      textVariant="body4"
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    borderRadius: 8,
    paddingVertical: 2,
    paddingHorizontal: 6,
    backgroundColor: theme.color.darkGray[60],
    overflow: 'hidden',
  },
});
