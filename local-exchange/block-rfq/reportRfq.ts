/*
 * Publishes an RFQ to one account on two channels of its role, one ending in "any" and one in the
 * lower-case currency of the first leg.
 */
import type { BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import { getRfqCurrency } from '../../src/model/block-rfq/instrumentNames.ts';
import type { Account } from '../accounts/Account.ts';
import type { Publish } from '../Connections.ts';

/** Notifies a taker or maker of an RFQ's state. */
export function reportRfq(publish: Publish, account: Account, rfq: BlockRfqRecord): void {
  const currency = getRfqCurrency(rfq.legs[0]?.instrument_name).toLowerCase();
  for (const part of ['any', currency]) publish(`block_rfq.${rfq.role}.${part}`, rfq, account);
}
