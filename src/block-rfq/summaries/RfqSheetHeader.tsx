/*
 * Lays out the top row of a bottom sheet: the title on the left; on the right any extra content,
 * then the labelled RFQ id and a close button. It holds no state, so the parent decides what
 * closing does and when the button is blocked.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type Props = {
  title: string;
  blockRfqId: number;
  /**
   * Replaces the default label, which is a fixed English text rather than a translated one.
   */
  idLabel?: string;
  /**
   * Blocks the close button alone; other ways of closing the sheet are up to the parent.
   */
  isDisabled?: boolean;
  onClose: () => void;
  /** Shown before the id */
  children?: ReactNode;
};

/** The title of a sheet about one RFQ, with the RFQ's id. */
export const RfqSheetHeader = ({ title, blockRfqId, idLabel = 'RFQ ID:', isDisabled, onClose, children }: Props) => (
  <HStack justifyContent="space-between">
    <Typography variant="h5" style={styles.title}>
      {title}
    </Typography>
    <HStack space={2}>
      {children}
      <VStack alignItems="flex-end">
        <Typography variant="body4" color={theme.color.lightGray[200]}>
          {idLabel}
        </Typography>
        <Typography variant="body3Bold" testID="rfq-id">
          {blockRfqId}
        </Typography>
      </VStack>
      <Pressable
        biggerHitbox
        touchHeight={48}
        role="button"
        aria-label={t('BottomSheetHeader.close')}
        disabled={isDisabled}
        onPress={onClose}
        testID="rfq-sheet-close"
      >
        <Icon name="close" size={12} color={theme.color.lightGray[80]} />
      </Pressable>
    </HStack>
  </HStack>
);

/**
 * Lets a long title shrink and wrap instead of pushing the id and the close button out of the row.
 */
const styles = StyleSheet.create({ title: { flexShrink: 1 } });
