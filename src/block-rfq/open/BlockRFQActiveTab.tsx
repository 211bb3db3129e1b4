/*
 * Shows either the open RFQs or the drafts, chosen by local state, above a bar that switches
 * between them and offers to create an RFQ. Both lists need the read scope; the bar stays without
 * it. A trade in the active list reports to `showIfFilled`, and a filled RFQ then opens in a
 * drawer beside the lists.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { HStack } from '../../design-system/layout/HStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { t } from '../../i18n/translate';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { ownOpenBlockRfqsSelector } from '../../store/selectors/blockRfqSelectors';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { ListSwitch } from '../../trading/filters/ListSwitch';
import { CreateRFQButton } from '../CreateRFQButton';
import { BlockRFQDrafts } from '../drafts/BlockRFQDrafts';
import { useBlockRfqDrafts } from '../drafts/useBlockRfqDrafts';
import { BlockRFQHistoryDrawer } from '../history/BlockRFQHistoryDrawer';
import { BlockRFQList } from './BlockRFQList';
import { useFilledRfq } from './useFilledRfq';

/** The user's open RFQs, or the drafts. */
export function BlockRFQActiveTab({ isBrokerageEnabled }: { isBrokerageEnabled: boolean }) {
  const { read } = useAccountScopes().blockRfq;
  // Selects the number rather than the list, so new quotes that leave the count as it was give an
  // equal result and no re-render from here.
  const openCount = useAppSelector((state) => ownOpenBlockRfqsSelector(state).length);
  // Before loading has finished, an empty store would read as 0 open RFQs, so the switch gets no
  // count until then.
  const isKnown = useAppSelector((state) => loadStatusSelector(state, 'fetchBlockRfqs') === 'loaded');
  // Held here and not in the drafts list, because the switch shows their number while the active
  // list is on screen.
  const { drafts, deleteDraft } = useBlockRfqDrafts();
  const [list, setList] = useState<'active' | 'drafts'>('active');
  // Not in the list, as the answer to a trade may arrive while the drafts are shown
  const { filledRfq, showIfFilled, hide } = useFilledRfq();

  // The conditions exclude each other: without the read scope only the notice appears, whatever
  // `list` says.
  return (
    <>
      {!read && <NoMatchingResult text={t('TradeHistoryList.noPermissions')} style={styles.noPermissions} />}
      {read && list === 'active' && <BlockRFQList isBrokerageEnabled={isBrokerageEnabled} onTrade={showIfFilled} />}
      {read && list === 'drafts' && (
        <BlockRFQDrafts isBrokerageEnabled={isBrokerageEnabled} drafts={drafts} onDelete={deleteDraft} />
      )}
      <BottomFilterContainer>
        <HStack justifyContent="flex-end" space={1} style={styles.menu}>
          <HStack space={2} flexGrow={1} role="tablist">
            <ListSwitch
              title={t('BlockRFQListMenuContent.active')}
              count={read && isKnown ? openCount : undefined}
              isChosen={list === 'active'}
              onPress={() => setList('active')}
              testID="rfqs-active"
            />
            <ListSwitch
              title={t('BlockRFQListMenuContent.drafts')}
              count={drafts.length}
              isChosen={list === 'drafts'}
              onPress={() => setList('drafts')}
              testID="rfqs-drafts"
            />
          </HStack>
          <CreateRFQButton />
        </HStack>
      </BottomFilterContainer>
      {filledRfq && <BlockRFQHistoryDrawer key={filledRfq.block_rfq_id} isOpen blockRfq={filledRfq} onDismiss={hide} />}
    </>
  );
}

const styles = StyleSheet.create({
  noPermissions: { flex: 1, paddingBottom: 200 },
  // Long texts push the button into a second row
  menu: { flex: 1, flexWrap: 'wrap', paddingLeft: 8 },
});
