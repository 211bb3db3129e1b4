/*
 * Opens a sheet when the classification review has ended with a move to Panama and the consent is
 * still needed. The user either ticks the terms and accepts the transfer or switches to spot
 * trading, and both answers go out through the same request. While it is under way the controls
 * are disabled, and success closes the sheet. Dismissing the sheet sends no answer.
 */
import { Image, StyleSheet } from 'react-native';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import picture from '../assets/status/bad-connection.png';
import { Button } from '../design-system/buttons/Button';
import { HorizontalDivider } from '../design-system/layout/HorizontalDivider';
import { HStack } from '../design-system/layout/HStack';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { Link } from '../design-system/text/Link';
import { Typography } from '../design-system/text/Typography';
import { t } from '../i18n/translate';
import { useOwnedState } from '../live/useOwnedState';
import { useActions, useIsUnderWay } from '../session/actions/ActionsContext';
import { ConsentCheckbox } from './legal/ConsentCheckbox';
import { usePanamaTerms } from './legal/usePanamaTerms';
import { CONSENT_ACTION } from './legal/useReloadAfterConsent';
import { useVerificationState } from './records/useVerificationState';

/** Lets a user who was reclassified as a retail investor choose between the company in Panama and spot trading only. */
export function VerificationReclassifiedAlert() {
  const client = useZolvantClient();
  const { act } = useActions();
  // Uses the same key as the request in choose, which is how the buttons learn that an answer is
  // being sent.
  const isSending = useIsUnderWay(CONSENT_ACTION);
  const refresh = useVerificationState()?.ic_refresh;
  // Owned by the user, as the home screen stays mounted when another user logs in
  const [{ isOpen }, owned] = useOwnedState({ isOpen: true }, [], true);
  // Leaves the consent as it is, so isDue can remain true while the sheet is closed.
  const close = () => owned.set({ isOpen: false });
  // All three must hold: a decision without completed_on isn't final yet, and any consent other
  // than "needed" means there is nothing to choose. The alert on the home screen has no text for a
  // completed review, so the two don't overlap.
  const isDue =
    Boolean(refresh?.completed_on) &&
    refresh?.decision === 'retail_investor_and_panama_migration' &&
    refresh.consent === 'needed';
  // Takes the same condition as the sheet, so the terms are asked for only while it is open.
  const { areLoaded, isTicked, setIsTicked, read } = usePanamaTerms(isDue && isOpen);

  // True accepts the transfer and requires loaded, ticked terms. False means spot trading only and
  // is possible without either, so terms that fail to load don't block that way out.
  const choose = async (value: boolean) => {
    const params = { value, action: 'investor_classification_refresh' };
    const { status } = await act({
      key: CONSENT_ACTION,
      request: client.setConsent,
      params,
      // The state tells whether the user still has to choose
      reload: () => client.subscriptionManagers.settled('verification.state'),
    });
    // With any other status the sheet stays open and the user can choose again.
    if (status === 'done') close();
  };

  return (
    <BottomSheet
      isOpen={isDue && isOpen}
      onDismiss={close}
      title={t('VerificationReclassifiedAlert.title')}
      isBusy={isSending}
      space={2}
    >
      <Image source={picture} style={styles.picture} />
      <Typography>{t('VerificationReclassifiedAlert.info')}</Typography>
      <Typography>
        {`${t('VerificationReclassifiedAlert.termsOfService')}. `}
        <Link variant="body1" onPress={read}>
          {`${t('VerificationReclassifiedAlert.here')}.`}
        </Link>
      </Typography>
      <HorizontalDivider />
      <ConsentCheckbox
        isChecked={isTicked}
        onChange={setIsTicked}
        isDisabled={!areLoaded || isSending}
        testID="reclassified-consent"
      >
        {t('VerificationReclassifiedAlert.consent')}
      </ConsentCheckbox>
      <HStack space={1} alignItems="stretch">
        <Button
          small
          variant="secondary"
          isDisabled={isSending}
          onPress={() => void choose(false)}
          style={styles.button}
          testID="reclassified-spot"
        >
          {t('VerificationReclassifiedAlert.switchToSpotOnly')}
        </Button>
        <Button
          small
          isDisabled={!isTicked || !areLoaded || isSending}
          onPress={() => void choose(true)}
          style={styles.button}
          testID="reclassified-accept"
        >
          {t('VerificationReclassifiedAlert.acceptTransfer')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: 120, height: 120, alignSelf: 'center' },
  button: { flex: 1 },
});
