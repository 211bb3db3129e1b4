/*
 * Heads the drawer with the title of the outcome and the RFQ's id, and adds the OTV entry when the
 * taker is named. Pressing that entry opens a tooltip that explains it. Entry, tooltip title and
 * tooltip text all follow the same `isContributed` flag, so they have to be changed together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { VStack } from '../../../design-system/layout/VStack';
import { Pressable } from '../../../design-system/press/Pressable';
import { Tooltip } from '../../../design-system/sheet/Tooltip';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { RfqSheetHeader } from '../../summaries/RfqSheetHeader';
import { getRfqOutcome } from './getRfqOutcome';

type Props = { blockRfq: BlockRfqRecord; onDismiss: () => void };

/**
 * `!!` keeps the taker's name itself from becoming a child, as React Native can't draw a string
 * outside a text element. A missing `included_in_taker_rating` counts as not contributed.
 */
export const BlockRFQHistoryDrawerHeader = ({ blockRfq, onDismiss }: Props) => (
  <View style={styles.header}>
    <RfqSheetHeader
      title={getRfqOutcome(blockRfq).title}
      blockRfqId={blockRfq.block_rfq_id}
      idLabel={t('BlockRFQHistoryDrawerHeader.rfqId')}
      onClose={onDismiss}
    >
      {!!blockRfq.taker && <OtvRatio isContributed={!!blockRfq.included_in_taker_rating} />}
    </RfqSheetHeader>
  </View>
);

/** Whether the RFQ counts towards the taker's OTV ratio. */
function OtvRatio({ isContributed }: { isContributed: boolean }) {
  // The tooltip is controlled, so this state is what opens and closes it: without the reset in
  // `onDismiss` it would stay open. Keeping it here means that a press re-renders this part and
  // not the whole header.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable role="button" onPress={() => setIsOpen(true)} testID="otv-ratio">
        <VStack alignItems="flex-end">
          <Typography variant="body4" color={theme.color.lightGray[200]}>
            {t('BlockRFQHistoryDrawerHeader.otvRatio')}
          </Typography>
          <Typography variant="body3Bold" isUnderlined>
            {t(isContributed ? 'BlockRFQHistoryDrawerHeader.contributed' : 'BlockRFQHistoryDrawerHeader.noOtv')}
          </Typography>
        </VStack>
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
});
