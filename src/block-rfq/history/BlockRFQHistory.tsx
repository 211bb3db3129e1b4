/*
 * Shows the signed-in user's past block RFQs as a scrolling list with a filter bar beneath it. The
 * currency and creator filters live in `useBlockRfqHistoricalData`, while the outcome filter is
 * state of this component and is passed into that hook, so a change to one of the three reaches
 * both the hook and the list key. The new key remounts `PastRfqList`, which drops its scroll
 * position and the RFQ it holds for its drawer. The read scope of the account decides whether the
 * rows are handed on at all.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { CreateRFQButton } from '../CreateRFQButton';
import { PastRfqList } from './PastRfqList';
import { getRfqCreatorFilterItems, getRfqHistoryFilterItems, type RfqHistoryFilter } from './rfqFilters';
import { useBlockRfqHistoricalData } from './useBlockRfqHistoricalData';

/**
 * One array kept outside the component, so an account without the read scope passes the same empty
 * reference on each render instead of a new `[]`.
 */
const NO_RFQS: BlockRfqRecord[] = [];

/** `isBrokerageEnabled`: the page is already below a bar, so the list needs no space at its top. */
export function BlockRFQHistory({ isBrokerageEnabled }: { isBrokerageEnabled: boolean }) {
  const [selectedFilter, setSelectedFilter] = useState<RfqHistoryFilter>('all');
  const { read } = useAccountScopes().blockRfq;
  const userId = useAppSelector(userIdSelector);
  // Called whatever the scope says, because React needs the same hooks in the same order on each
  // render. Without the read scope its rows are replaced further down, and the status is forced to
  // 'loaded' so that the list can show the no-permission text rather than wait for data.
  const history = useBlockRfqHistoricalData({ dataType: 'history', selectedFilter });
  const { currency, creator, setCurrency, setCreator } = history;
  return (
    <>
      <PastRfqList
        // Another filter starts at the top of its list, and another user without an open drawer
        key={`${userId} ${currency} ${creator} ${selectedFilter}`}
        history={read ? history : { ...history, blockRfqs: NO_RFQS, status: 'loaded' }}
        emptyListText={t(read ? 'BlockRFQHistory.noRfqs' : 'TradeHistoryList.noPermissions')}
        withoutTopInset={isBrokerageEnabled}
        bottomInset={17}
        testID="rfq-history"
      />
      <BottomFilterContainer>
        <VStack space={1} style={styles.filters}>
          <PillToggle options={getRfqCreatorFilterItems()} value={creator} onChange={setCreator} />
          <HStack space={1} justifyContent="space-between">
            <CurrencySelect
              kind="BLOCK_RFQ"
              currency={currency}
              onChange={setCurrency}
              customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true, testID: 'rfq-history-currency' }}
            />
            <PillToggle
              options={getRfqHistoryFilterItems()}
              value={selectedFilter}
              onChange={setSelectedFilter}
              containerStyle={styles.outcome}
            />
            <CreateRFQButton />
          </HStack>
        </VStack>
      </BottomFilterContainer>
    </>
  );
}

const styles = StyleSheet.create({
  filters: { flex: 1 },
  // Narrower on small phones
  outcome: { flexBasis: 128 },
});
