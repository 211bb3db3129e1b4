import type { BlockRfqPage, BlockRfqsParams } from '../../src/api-client/methods/blockTrades.ts';
import type { BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import { getRfqCurrency } from '../../src/model/block-rfq/instrumentNames.ts';

export const isIn = ({ legs }: Pick<BlockRfqRecord, 'legs'>, currency: string | undefined): boolean =>
  !currency || legs.some((leg) => getRfqCurrency(leg.instrument_name) === currency);

function isState({ state, role }: BlockRfqRecord, asked: string | undefined): boolean {
  if (asked === 'closed') return state !== 'open';
  // For makers, RFQs in which they traded; for takers, their filled ones
  if (asked === 'traded') return state === (role === 'maker' ? 'traded' : 'filled');
  return !asked || state === asked;
}

export function findRfqs(
  rfqs: readonly BlockRfqRecord[],
  { state, currency, role, block_rfq_id, ...page }: BlockRfqsParams,
): BlockRfqPage<BlockRfqRecord> {
  const found = rfqs
    .filter((rfq) => isState(rfq, state) && isIn(rfq, currency))
    .filter((rfq) => (!role || role === rfq.role) && (!block_rfq_id || block_rfq_id === rfq.block_rfq_id));
  return pageOfRfqs(found, page, (rfq) => rfq.block_rfq_id);
}

/** The continuation is the id of the last RFQ of a page, so that new RFQs don't shift the next page. */
export function pageOfRfqs<Rfq>(
  rfqs: Rfq[],
  { count = 20, continuation }: Pick<BlockRfqsParams, 'count' | 'continuation'>,
  idOf: (rfq: Rfq) => number,
): BlockRfqPage<Rfq> {
  const from = continuation ? rfqs.findIndex((rfq) => String(idOf(rfq)) === continuation) + 1 : 0;
  const page = rfqs.slice(from, from + count);
  const last = page.at(-1);
  return { block_rfqs: page, continuation: last && from + count < rfqs.length ? String(idOf(last)) : null };
}
