import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { HStack } from '../../../design-system/layout/HStack';
import { IconButton } from '../../../design-system/press/IconButton';
import { Pressable } from '../../../design-system/press/Pressable';
import { Tooltip } from '../../../design-system/sheet/Tooltip';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { LabelledFigure } from '../LabelledFigure';
import { getRfqOutcome } from './getRfqOutcome';

type Props = { blockRfq: BlockRfqRecord; onDismiss: () => void };

export const BlockRFQHistoryDrawerHeader = ({ blockRfq, onDismiss }: Props) => (
  <HStack space={1.5} style={styles.header}>
    <Typography variant="h5" style={styles.title}>
      {getRfqOutcome(blockRfq).title}
    </Typography>
    {!!blockRfq.taker && <OtvRatio isContributed={!!blockRfq.included_in_taker_rating} />}
    <LabelledFigure label={t('BlockRFQHistoryDrawerHeader.rfqId')} alignItems="flex-end">
      {String(blockRfq.block_rfq_id)}
    </LabelledFigure>
    <IconButton
      icon="close"
      size={14}
      aria-label={t('BottomSheetHeader.close')}
      hitSlop={16}
      onPress={onDismiss}
      testID="close-past-rfq"
    />
  </HStack>
);

/** Whether the RFQ counts among those by which takers are rated. */
function OtvRatio({ isContributed }: { isContributed: boolean }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable role="button" onPress={() => setIsOpen(true)} testID="otv-ratio">
        <LabelledFigure label={t('BlockRFQHistoryDrawerHeader.otvRatio')} alignItems="flex-end">
          <Typography variant="body4SemiBold" isUnderlined>
            {t(isContributed ? 'BlockRFQHistoryDrawerHeader.contributed' : 'BlockRFQHistoryDrawerHeader.noOtv')}
          </Typography>
        </LabelledFigure>
      </Pressable>
      <Tooltip
        isControlled
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        title={t(isContributed ? 'BlockRFQHistoryDrawerHeader.otvTitle' : 'BlockRFQHistoryDrawerHeader.noOtvTitle')}
        description={t(isContributed ? 'BlockRFQHistoryDrawerHeader.otvText' : 'BlockRFQHistoryDrawerHeader.noOtvText')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 12 },
  title: { flex: 1 },
});
