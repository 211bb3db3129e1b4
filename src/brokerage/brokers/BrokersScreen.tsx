/*
 * Puts the connected brokers and the history in two tabs, and adds the sheet that asks before
 * confirmations are switched off and the pending invitation. For that question, a card reports its
 * broker, the code is kept in state and the sheet opens. Confirming sends the edit, and dismissing
 * clears the code.
 */
import { useState } from 'react';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { Screen } from '../../design-system/screen/Screen';
import { TabsWithPager } from '../../design-system/tabs/TabsWithPager';
import { PendingInvitation } from '../../home/PendingInvitation';
import { t } from '../../i18n/translate';
import { useLinkedBrokers } from '../../session/useLinkedBrokers';
import { useBrokerProfile } from '../useBrokerProfile';
import { useBrokersHistory } from '../useBrokersHistory';
import { BrokersHistoryList } from './BrokersHistoryList';
import { BrokersList } from './BrokersList';
import { OnScreenConfirmationBottomSheet } from './OnScreenConfirmationBottomSheet';

/** The user's brokers, and what they are allowed to do. */
export function BrokersScreen() {
  const { fetchBrokerProfile, isLoading: isProfileLoading } = useBrokerProfile();
  // What is left in `history` is spread into the history tab, so the refresh and the loading flag
  // are taken out first.
  const { refresh: refreshHistory, isLoading: isHistoryLoading, ...history } = useBrokersHistory();
  const { linkedBrokers, status, editBroker, refresh: refreshBrokers, ...brokers } = useLinkedBrokers();
  // True while at least one of the three is loading, as the refresh button starts them all.
  const isLoading = isProfileLoading || isHistoryLoading || brokers.isLoading;
  // The code and not the record, as the record's other settings may change meanwhile
  const [chosenCode, setChosenCode] = useState<string>();
  // Undefined when no code is set or the broker has left the list, and either closes the sheet.
  const chosen = linkedBrokers.find(({ broker_code }) => broker_code === chosenCode);

  useRefreshButton(() => {
    refreshBrokers();
    refreshHistory();
    void fetchBrokerProfile();
  }, isLoading);

  const removeConfirmation = () => {
    // The search above covers all linked brokers, so the chosen one may have been disconnected
    // while the sheet was open. Nothing is sent then.
    if (!chosen || chosen.state === 'disconnected') return;
    void editBroker({ broker_code: chosen.broker_code, confirmations_required: false });
  };

  // Only the first tab is limited to connected brokers; the invitation gets them all.
  return (
    <Screen startsBelowHeader>
      <TabsWithPager
        tabs={[
          { key: 'overview', title: t('BrokersScreen.overview') },
          { key: 'history', title: t('BrokersScreen.history') },
        ]}
        isScrollable
        withIndicator={false}
      >
        <BrokersList
          status={status}
          brokers={linkedBrokers.filter(({ state }) => state === 'connected')}
          onEditBroker={editBroker}
          onRemoveConfirmation={({ broker_code }) => setChosenCode(broker_code)}
        />
        <BrokersHistoryList {...history} />
      </TabsWithPager>
      <OnScreenConfirmationBottomSheet
        isOpen={chosen !== undefined}
        onDismiss={() => setChosenCode(undefined)}
        onConfirm={removeConfirmation}
        brokerName={chosen?.name ?? ''}
      />
      <PendingInvitation linkedBrokers={linkedBrokers} editBroker={editBroker} />
    </Screen>
  );
}
