/*
 * Shows a linked broker with a switch for each of two settings. A press goes through `toggle`,
 * which either sends the opposite of the recorded value or, when confirmations would no longer be
 * required, leaves the question to the parent. The card keeps no state of its own: a switch moves
 * when a changed record comes in.
 */
import { Image, StyleSheet } from 'react-native';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../../api-client/types/brokers';
import { Switch } from '../../design-system/buttons/Switch';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { isPageAddress } from '../../platform/links/links';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { BrokerFrame } from './BrokerFrame';

export type BrokerCardProps = {
  broker: LinkedBrokerRecord;
  /** Reports failures to the user itself */
  onEditBroker: (changes: LinkedBrokerChanges) => Promise<unknown>;
  /** Asks the user to confirm first */
  onRemoveConfirmation: (broker: LinkedBrokerRecord) => void;
};

/** What a broker is allowed to do. The switches show the exchange's record, and are disabled during a change. */
export function BrokerCard({ broker, onEditBroker, onRemoveConfirmation }: BrokerCardProps) {
  const { broker_code, name, description, logo_url, state, confirmations_required } = broker;
  // The key has the broker's code in it, so each card asks about changes to its own broker.
  const isChanging = useIsUnderWay(`editBroker/${broker_code}`);

  const toggle = (field: 'confirmations_shared' | 'confirmations_required') => {
    if (state === 'disconnected') return;
    // Only switching this setting off needs a question: from true it goes to
    // `onRemoveConfirmation`, from false straight to `onEditBroker` with true. The other setting
    // is sent directly both ways.
    if (field === 'confirmations_required' && confirmations_required) onRemoveConfirmation(broker);
    else void onEditBroker({ broker_code, [field]: !broker[field] });
  };

  // Called as a function and not rendered as a component, because a component defined in here
  // would be a new type at each render and its switch would be mounted again.
  const setting = (field: 'confirmations_shared' | 'confirmations_required', title: string) => (
    <HStack space={1} justifyContent="space-between">
      <Typography style={styles.title}>{title}</Typography>
      <Switch
        aria-label={title}
        ignoreExternalValue={false}
        value={broker[field]}
        disabled={isChanging}
        onValueChange={() => toggle(field)}
        testID={`${broker_code}.${field}`}
      />
    </HStack>
  );

  // A logo address that `isPageAddress` refuses makes `logo` false, which React draws as nothing.
  return (
    <BrokerFrame
      name={name}
      description={description}
      logo={isPageAddress(logo_url) && <Image source={{ uri: logo_url }} resizeMode="contain" style={styles.logo} />}
      testID={`broker-${broker_code}`}
    >
      {setting('confirmations_shared', t('BrokerCard.sharesConfirmation'))}
      {setting('confirmations_required', t('BrokerCard.requiresConfirmation'))}
    </BrokerFrame>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  logo: { width: 80, height: 20 },
});
