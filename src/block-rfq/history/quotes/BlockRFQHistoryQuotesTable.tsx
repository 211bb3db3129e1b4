/*
 * Switches between two views of a traded RFQ: the legs with their sum, or one entry per trade. The
 * header with the makers and the toggle exists for users who are not makers, and needs the record
 * to have trades. The toggle's state lives in the table, while the sheet with the makers' names
 * keeps its own state inside the header. Closing one therefore leaves the other as it is.
 */
import { useState } from 'react';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../../design-system/layout/HorizontalDivider';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Icon } from '../../../design-system/press/Icon';
import { Pressable } from '../../../design-system/press/Pressable';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { useAppSelector } from '../../../store/hooks';
import { blockRfqIsMaker } from '../../../store/selectors/blockRfqSelectors';
import { BlockRFQTradeQuotesTable } from './BlockRFQTradeQuotesTable';
import { LegsQuotesTable } from './LegsQuotesTable';

type Props = { blockRfq: BlockRfqRecord };

/** The prices of a traded RFQ, per leg or per trade. Makers only see the legs. */
export function BlockRFQHistoryQuotesTable({ blockRfq }: Props) {
  const [isShowingAll, setIsShowingAll] = useState(false);
  // This is about the user, not about their role in this RFQ, so makers get no header even for an
  // RFQ of their own.
  const isMaker = useAppSelector(blockRfqIsMaker);
  // Checked again where the table is chosen: without the header there is no toggle to go back, so
  // the legs must show even if `isShowingAll` is still true. An empty list of trades counts as
  // present.
  const hasHeader = !isMaker && !!blockRfq.trades;
  return (
    <VStack space={1.5}>
      {hasHeader && (
        <>
          <HStack space={1} justifyContent="space-between">
            <Makers blockRfq={blockRfq} />
            <Pressable
              role="button"
              aria-expanded={isShowingAll}
              touchHeight={48}
              onPress={() => setIsShowingAll(!isShowingAll)}
              testID="all-quotes"
            >
              <HStack space={0.5}>
                <Typography variant="body3SemiBold">{t('BlockRFQHistoryQuotesTable.allQuotes')}</Typography>
                <Icon name={isShowingAll ? 'chevronUp' : 'chevronDown'} size={14} />
              </HStack>
            </Pressable>
          </HStack>
          <HorizontalDivider />
        </>
      )}
      {hasHeader && isShowingAll ? (
        <BlockRFQTradeQuotesTable blockRfq={blockRfq} />
      ) : (
        <LegsQuotesTable blockRfq={blockRfq} />
      )}
    </VStack>
  );
}

/** How many makers traded. Their names show only if the taker's identity was disclosed. */
function Makers({ blockRfq: { trades = [], taker } }: Props) {
  // Opened by the button for several trades. The sheet joins the makers' names with commas and
  // skips trades without one, because flatMap flattens their empty array to nothing.
  const [isOpen, setIsOpen] = useState(false);
  // With a disclosed taker, several trades give a count that can be pressed to see the names, and
  // a single trade gives the maker's name directly. Without a taker, or if the single trade has no
  // maker, the bare count is shown, such as 1.
  const isSeveral = trades.length > 1;
  const count = String(trades.length);
  return (
    <HStack space={0.5}>
      <Typography variant="body3">
        {t(isSeveral ? 'BlockRFQHistoryQuotesTable.makers' : 'BlockRFQHistoryQuotesTable.maker')}
      </Typography>
      {taker && isSeveral ? (
        <Pressable role="button" touchHeight={48} onPress={() => setIsOpen(true)} testID="rfq-maker-names">
          <HStack space={0.5}>
            <Typography variant="body3Bold">{count}</Typography>
            <Icon name="people" size={14} />
          </HStack>
        </Pressable>
      ) : (
        <Typography variant="body3Bold">{(taker && trades[0]?.maker) || count}</Typography>
      )}
      <BottomSheet
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        title={t('BlockRFQHistoryQuotesTable.makersTitle')}
        withHeaderCloseButton
      >
        <Typography>{trades.flatMap(({ maker }) => maker ?? []).join(', ')}</Typography>
      </BottomSheet>
    </HStack>
  );
}
