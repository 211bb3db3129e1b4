/*
 * Shows who asks to trade for the user, with a warning, and sends the user's answer to the
 * exchange. Both buttons go through one function that differs only in the state it sends, and a
 * toast confirms the result. Whether an answer is under way is decided by the caller, which has to
 * set isBusy to keep the buttons from being pressed again.
 */
import { Image, StyleSheet } from 'react-native';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../../api-client/types/brokers';
import licensePicture from '../../assets/illustrations/license.png';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { isPageAddress } from '../../platform/links/links';
import { useToast } from '../../store/toasts/useToast';

export type InvitationBannerProps = {
  broker: LinkedBrokerRecord;
  /** Resolves to true if the exchange has made the change; otherwise the user has seen an error */
  editBroker: (changes: LinkedBrokerChanges) => Promise<boolean>;
  /** Whether an answer is being sent */
  isBusy: boolean;
};

/** A broker's request to trade for the user, with buttons to accept or reject it. */
export function InvitationBanner({ broker, editBroker, isBusy }: InvitationBannerProps) {
  const { broker_code, name, description, logo_url } = broker;
  const { showToast } = useToast();

  // Sends the chosen state together with the broker's code, waits for the result and then confirms
  // it. The buttons discard the promise with void, so nothing handles a rejection here; editBroker
  // has to report failure by resolving to false.
  const answer = async (state: 'connected' | 'rejected') => {
    // The confirmation settings are the same for both answers: accepting a broker also sets
    // confirmations as required and not shared.
    const isDone = await editBroker({
      broker_code,
      confirmations_required: true,
      confirmations_shared: false,
      state,
    });
    // On false the user has already seen an error, so a toast here would contradict it.
    if (!isDone) return;
    const text = state === 'connected' ? 'InvitationBanner.invitationAccepted' : 'InvitationBanner.invitationRejected';
    // The broker's name fills placeholder 0 of the translated text.
    showToast({ variant: 'success', bottomText: t(text, { 0: name }) });
  };

  // The logo's address comes from the broker's record, so the image is rendered only if
  // isPageAddress accepts it; otherwise the row simply ends after the name and description. Both
  // buttons are disabled together, so that a rejection can't follow an acceptance that is still
  // being sent.
  return (
    <VStack space={2} style={styles.card}>
      <Typography variant="subtitle1">{t('InvitationBanner.subtitle', { 0: name })}</Typography>
      <Typography>{t('InvitationBanner.description')}</Typography>
      <HStack space={1.5} style={styles.broker}>
        <Image source={licensePicture} style={styles.license} />
        <VStack style={styles.name}>
          <Typography variant="subtitle1">{name}</Typography>
          <Typography variant="body3" color={theme.color.lightGray[80]}>
            {description}
          </Typography>
        </VStack>
        {isPageAddress(logo_url) && <Image source={{ uri: logo_url }} resizeMode="contain" style={styles.logo} />}
      </HStack>
      <HStack space={1} alignItems="flex-start" style={styles.warning}>
        <Icon name="alertCircle" size={20} color={theme.color.attention[200]} />
        <Typography variant="body3" style={styles.name}>
          {t('InvitationBanner.warning')}
        </Typography>
      </HStack>
      <HStack space={1}>
        <Button
          variant="secondary"
          isDisabled={isBusy}
          onPress={() => void answer('rejected')}
          testID="invitation-deny"
          style={styles.button}
        >
          {t('InvitationBanner.deny')}
        </Button>
        <Button
          isDisabled={isBusy}
          onPress={() => void answer('connected')}
          testID="invitation-confirm"
          style={styles.button}
        >
          {t('InvitationBanner.confirm')}
        </Button>
      </HStack>
    </VStack>
  );
}

/**
 * The name column has minWidth 0 so that long names and descriptions wrap within the row rather
 * than widen it and push the logo out. The same style lets the warning text fill the space beside
 * its icon.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch' },
  broker: { padding: 12, borderRadius: 8, backgroundColor: theme.color.darkGray[60] },
  license: { width: 40, height: 40 },
  name: { flex: 1, minWidth: 0 },
  logo: { width: 80, height: 20 },
  warning: { padding: 12, borderRadius: 8, backgroundColor: 'rgba(255, 214, 51, 0.3)' },
  button: { flex: 1 },
});
