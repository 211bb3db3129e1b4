/*
 * Forms the footer of the trade drawer, with a countdown on the left and a cancel button on the
 * right. Both lead to `onDismiss`: the counter calls it on expiry, the button right after asking
 * for the cancellation. Nothing is stored here; the parent supplies the timestamp and both
 * actions.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { useSheetBottomPadding } from '../../design-system/sheet/useSheetBottomPadding';
import { TimeCounter } from '../../design-system/status/TimeCounter';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * `onCancel` cancels the RFQ itself, whereas `onDismiss` just closes the drawer.
 */
type Props = { expirationTimestamp: number; onDismiss: () => void; onCancel: () => void };

/** The time left to trade or cancel the RFQ. */
export function BlockRFQExpirationCounter({ expirationTimestamp, onDismiss, onCancel }: Props) {
  // Computed at runtime, so it is merged with the static footer style during render.
  const paddingBottom = useSheetBottomPadding(32);
  return (
    <VStack style={[styles.footer, { paddingBottom }]}>
      <HorizontalDivider />
      <HStack justifyContent="space-between" style={styles.row}>
        <VStack>
          <Typography variant="body4" color={theme.color.lightGray[200]}>
            Time till expiry
          </Typography>
          <TimeCounter expirationTimestamp={expirationTimestamp} onExpired={onDismiss} />
        </VStack>
        <Button
          variant="secondary"
          small
          onPress={() => {
            // The result is not awaited: the drawer closes at once, so `onCancel` has to work
            // without it and report any failure elsewhere.
            onCancel();
            onDismiss();
          }}
          testID="trade-cancel-rfq"
        >
          {t('BlockRFQExpirationCounter.cancelRfq')}
        </Button>
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  footer: { paddingHorizontal: 24, backgroundColor: theme.color.darkGray[100] },
  row: { paddingTop: 12 },
});
