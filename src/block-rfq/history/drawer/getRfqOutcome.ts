/*
 * Turns the state of an RFQ into a translated title, with a picture for those that were not traded
 * and an explaining text for the cancelled and expired ones. The check for a trade comes first,
 * and a state that matches no branch ends as failed.
 */
import type { ImageSourcePropType } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import tradeClosed from '../../../assets/blockRfq/tradeClosed.png';
import tradeExpired from '../../../assets/blockRfq/tradeExpired.png';
import tradeFailed from '../../../assets/blockRfq/tradeFailed.png';
import { t } from '../../../i18n/translate';
import { isTradedRfq } from '../../../model/block-rfq/tradedRfq';

type Outcome = { title: string; picture?: ImageSourcePropType; text?: string };

export function getRfqOutcome(rfq: Pick<BlockRfqRecord, 'state'>): Outcome {
  if (isTradedRfq(rfq)) return { title: t('BlockRFQHistoryDrawerHeader.executed') };
  if (rfq.state === 'cancelled') {
    const text = t('BlockRFQClosedTradeContent.cancelled');
    return { title: t('BlockRFQHistoryDrawerHeader.closed'), picture: tradeClosed, text };
  }
  if (rfq.state === 'expired') {
    const text = t('BlockRFQClosedTradeContent.expired');
    return { title: t('BlockRFQHistoryDrawerHeader.expired'), picture: tradeExpired, text };
  }
  // Whatever state is left lands here, without a text, so a new state would read as failed until
  // it gets its own branch.
  return { title: t('BlockRFQHistoryDrawerHeader.failed'), picture: tradeFailed };
}
