/*
 * Closes off both drawer bodies with a time, a close button and, for logged-in users, a button to
 * issue the RFQ again. It stands outside the scroll view, so it stays visible while the content
 * moves.
 */
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { Button } from '../../../design-system/buttons/Button';
import { HorizontalDivider } from '../../../design-system/layout/HorizontalDivider';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { useSheetBottomPadding } from '../../../design-system/sheet/useSheetBottomPadding';
import { t } from '../../../i18n/translate';
import { useAppSelector } from '../../../store/hooks';
import { isLoggedInSelector } from '../../../store/selectors/userSelectors';
import { formatRfqTime } from '../formatRfqTime';
import { LabelledFigure } from '../LabelledFigure';
import { BlockRFQReissueButton } from './BlockRFQReissueButton';

/**
 * `isFilled` changes just the time that is shown; the executed view sets it and the closed view
 * leaves it out.
 */
type Props = { blockRfq: BlockRfqRecord; onDismiss: () => void; isFilled?: boolean };

export function BlockRFQHistoryDrawerFooter({ blockRfq, onDismiss, isFilled }: Props) {
  const paddingBottom = useSheetBottomPadding(32);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // A filled RFQ shows `timestamp`, others `expiration_timestamp`. With 1000 and 2000, a filled
  // one shows 1000 and a closed one 2000; a filled one whose `timestamp` is missing or 0 also
  // falls back to 2000.
  const { timestamp, expiration_timestamp } = blockRfq;
  return (
    <VStack space={1.5} style={[styles.footer, { paddingBottom }]}>
      <LabelledFigure label={t('BlockRFQHistoryCard.timeAndDate')} testID="past-rfq-time">
        {formatRfqTime((isFilled && timestamp) || expiration_timestamp)}
      </LabelledFigure>
      <HorizontalDivider />
      <HStack space={1}>
        <Button small variant="secondary" onPress={onDismiss} style={styles.button}>
          {t('BlockRFQHistoryDrawerFooter.close')}
        </Button>
        {isLoggedIn && <BlockRFQReissueButton blockRfq={blockRfq} style={styles.button} />}
      </HStack>
    </VStack>
  );
}

/**
 * Both buttons have `flex: 1`, so they share the row equally, and the close button takes its full
 * width when it is alone.
 */
const styles = StyleSheet.create({
  footer: { paddingHorizontal: 20, paddingTop: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});
