/*
 * Fills the drawer for an RFQ that closed without a trade: header, scrolling middle and footer.
 * The structure comes first, then a picture and a text that explain the outcome. Both come from
 * `getRfqOutcome`, which the header also asks for its title, so the three match.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { Image, StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { VStack } from '../../../design-system/layout/VStack';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { BlockRFQHistoryDrawerFooter } from './BlockRFQHistoryDrawerFooter';
import { BlockRFQHistoryDrawerHeader } from './BlockRFQHistoryDrawerHeader';
import { BlockRFQHistoryStrategyCollapsible } from './BlockRFQHistoryStrategyCollapsible';
import { getRfqOutcome } from './getRfqOutcome';

type Props = { blockRfq: BlockRfqRecord; onDismiss: () => void };

export function BlockRFQClosedTradeContent({ blockRfq, onDismiss }: Props) {
  // `text` may be absent, in which case the picture stands alone.
  const { picture, text } = getRfqOutcome(blockRfq);
  return (
    <>
      <BlockRFQHistoryDrawerHeader blockRfq={blockRfq} onDismiss={onDismiss} />
      <BottomSheetScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <BlockRFQHistoryStrategyCollapsible blockRfq={blockRfq} />
        <VStack space={2} alignItems="center" justifyContent="center" flexGrow={1}>
          <Image source={picture} style={styles.picture} />
          {text && (
            <Typography color={theme.color.lightGray[80]} style={styles.text}>
              {text}
            </Typography>
          )}
        </VStack>
      </BottomSheetScrollView>
      <BlockRFQHistoryDrawerFooter blockRfq={blockRfq} onDismiss={onDismiss} />
    </>
  );
}

/**
 * `flexGrow` on the content stretches it to the height of the scroll view, which gives the growing
 * stack inside it room to centre the picture. Without it the picture would sit right below the
 * structure. Longer content still scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingHorizontal: 20 },
  picture: { width: 100, height: 100 },
  text: { maxWidth: 240, textAlign: 'center' },
});
