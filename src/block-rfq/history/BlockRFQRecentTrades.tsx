/*
 * Lists recent block trades of one currency, with a bar below for the currency, a manual refresh
 * and a new RFQ. One call of `useBlockRfqHistoricalData` feeds both halves: the list takes the
 * whole result, while the bar uses its currency, setter and refresh. Choosing a currency changes
 * the list key too, which remounts the list and closes a drawer opened from it.
 */
import { StyleSheet } from 'react-native';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { HStack } from '../../design-system/layout/HStack';
import { Spacer } from '../../design-system/layout/Spacer';
import { IconButton } from '../../design-system/press/IconButton';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { t } from '../../i18n/translate';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { CreateRFQButton } from '../CreateRFQButton';
import { PastRfqList } from './PastRfqList';
import { useBlockRfqHistoricalData } from './useBlockRfqHistoricalData';

/**
 * Space at the very end of the list. It is a spacer in the footer rather than an inset, so the
 * loader sits above it.
 */
const BOTTOM_INSET = 12.5;

/** `isBrokerageEnabled`: the page is already below a bar, so the list needs no space at its top. */
export function BlockRFQRecentTrades({ isBrokerageEnabled }: { isBrokerageEnabled: boolean }) {
  const trades = useBlockRfqHistoricalData({ dataType: 'recentTrades' });
  // The footer loader needs both a load in progress and rows on screen: with 20 rows it appears
  // below the last one, while with none the footer is just the spacer and the loading state is
  // left to the list, which gets the same result.
  const { currency, setCurrency, isLoading, blockRfqs, onRefresh } = trades;
  return (
    <>
      <PastRfqList
        // Another currency starts at the top of its list
        key={currency}
        history={trades}
        isRecentTrade
        withoutTopInset={isBrokerageEnabled}
        ListFooterComponent={
          <>
            {isLoading && blockRfqs.length > 0 && <ZolvantLoader style={styles.loader} />}
            <Spacer size={BOTTOM_INSET} />
          </>
        }
        testID="rfq-recent-trades"
      />
      <BottomFilterContainer
        isHorizontal
        style={styles.bar}
        RightComponent={
          <IconButton
            icon="refresh"
            aria-label={t('BlockRFQRecentTrades.refresh')}
            withLiquidGlass
            onPress={onRefresh}
            testID="refresh-recent-trades"
          />
        }
      >
        <HStack justifyContent="space-between" style={styles.filters}>
          <CurrencySelect
            kind="BLOCK_RFQ"
            currency={currency}
            onChange={setCurrency}
            customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true }}
          />
          <CreateRFQButton />
        </HStack>
      </BottomFilterContainer>
    </>
  );
}

/**
 * Reversing the row puts `RightComponent` on the left without a change to `BottomFilterContainer`.
 */
const styles = StyleSheet.create({
  loader: { alignSelf: 'center' },
  // The round button is on the left
  bar: { flexDirection: 'row-reverse' },
  filters: { flex: 1 },
});
