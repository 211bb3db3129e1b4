/*
 * Shows a bottom sheet that asks for confirmation, sends the cancellation through `useCancelling`,
 * and disables both buttons while that is busy. The outcome goes back to `useCancelling` as a
 * status, together with `onDismiss`.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useOnLockOrUserChange } from '../../session/useOnLockOrUserChange';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { useCancelling } from '../../trading/orders/useCancelling';
import { useBlockRfqCancels } from '../trade/useBlockRfqCancels';

type Props = {
  isOpen: boolean;
  /**
   * Serves several paths: the sheet itself, the button that keeps the RFQ, a lock or change of
   * user, and `useCancelling`. It should therefore tolerate being called more than once.
   */
  onDismiss: () => void;
  /** Also needed as the `key`: an open sheet must never switch to another RFQ */
  blockRfqId: number;
};

/** Asks before it cancels a whole RFQ. */
export function BlockRFQCancelDrawer({ isOpen, onDismiss, blockRfqId }: Props) {
  const analytics = useAnalytics();
  const { cancelBlockRfq } = useBlockRfqCancels();
  // An open question must not outlast the session of the user who was asked.
  useOnLockOrUserChange(onDismiss);
  // `onSent` comes from `useCancelling` and has to be handed on to the request, which is the one
  // to know when it goes out.
  const [cancel, isBusy] = useCancelling(async (onSent) => {
    const { status } = await cancelBlockRfq(blockRfqId, onSent);
    // Other outcomes are returned without an event, so the count covers confirmed cancellations
    // only.
    if (status === 'done') analytics.trackEvent('block_rfq_cancelled');
    return status;
  }, onDismiss);

  const title = t('BlockRFQCancelDrawer.title');
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} isBusy={isBusy} aria-label={title} space={1}>
      <Typography variant="h5">{title}</Typography>
      <Typography variant="body1Bold">{t('BlockRFQCancelDrawer.question')}</Typography>
      <Typography variant="body3" color={theme.color.lightGray[80]}>
        {t('BlockRFQCancelDrawer.explanation')}
      </Typography>
      <HStack space={1} style={styles.buttons}>
        <Button variant="secondary" isDisabled={isBusy} onPress={onDismiss} style={styles.button}>
          {t('BlockRFQCancelDrawer.cancel')}
        </Button>
        <DelayedButton
          isDisabled={isBusy}
          onPress={() => void cancel()}
          style={styles.button}
          testID="confirm-cancel-rfq"
        >
          {t('BlockRFQCancelDrawer.confirm')}
        </DelayedButton>
      </HStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ buttons: { marginTop: 16 }, button: { flex: 1 } });
