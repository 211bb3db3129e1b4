import { useState } from 'react';
import type { LinkedBrokerRecord } from '../api-client/types/brokers';
import type { useLinkedBrokers } from '../session/useLinkedBrokers';
import { BrokerInvitationBottomSheet } from './invitation/BrokerInvitationBottomSheet';

type PendingInvitationProps = Pick<ReturnType<typeof useLinkedBrokers>, 'linkedBrokers' | 'editBroker'>;

/** The invitation of the first pending broker. If the user closes it, it opens again after the next load. */
export function PendingInvitation({ linkedBrokers, editBroker }: PendingInvitationProps) {
  const [dismissed, setDismissed] = useState<LinkedBrokerRecord>();
  const broker = linkedBrokers.find(({ state }) => state === 'pending');
  if (!broker) return null;
  return (
    <BrokerInvitationBottomSheet
      key={broker.broker_code}
      broker={broker}
      editBroker={editBroker}
      isOpen={broker !== dismissed}
      onDismiss={() => setDismissed(broker)}
    />
  );
}
