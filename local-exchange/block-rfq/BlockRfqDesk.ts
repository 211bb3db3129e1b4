import type { BlockRfqRecord, BlockRfqRequest } from '../../src/api-client/types/blockRfq.ts';
import { getLegsWithRatio, getTotalAmount } from '../../src/model/block-rfq/legAmounts.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { TradingFloor } from '../trading/TradingFloor.ts';
import { PastRfqs } from './PastRfqs.ts';
import { quotesFor } from './quotesFor.ts';
import { reportRfq } from './reportRfq.ts';
import { checkAllocations, checkLegs, checkMakers } from './rfqChecks.ts';

const LIFETIME = 5 * 60 * 1000;
const QUOTES_PAUSE = 2000;
const MOST_OPEN = 5;

type Rfq = { account: Account; record: BlockRfqRecord; quotedAt: number };

type SignedLeg = { instrument_name: string; amount: number };

/** The same text for the same legs in any order. */
const structureOf = (legs: readonly SignedLeg[]): string =>
  legs
    .map(({ instrument_name, amount }) => `${amount} ${instrument_name}`)
    .sort()
    .join(', ');

const signedLegsOf = ({ legs }: Pick<BlockRfqRecord, 'legs'>): SignedLeg[] =>
  legs.map(({ instrument_name, direction, ratio }) => ({
    instrument_name,
    amount: direction === 'buy' ? ratio : -ratio,
  }));

/** Takes requests for quotes and lets the makers answer. */
export class BlockRfqDesk {
  /** The open ones, the newest first. */
  private rfqs: Rfq[] = [];
  readonly past: PastRfqs;
  private readonly floor: TradingFloor;
  private readonly accounts: readonly Account[];
  private lastId = 0;

  constructor(floor: TradingFloor, accounts: readonly Account[]) {
    this.floor = floor;
    this.accounts = accounts;
    this.past = new PastRfqs(floor.publish, accounts);
  }

  /** An account's own RFQs and, of a maker, the past ones of others. */
  list(account: Account): BlockRfqRecord[] {
    return [...this.listOpen(account), ...this.past.list(account)];
  }

  private listOpen(account: Account): BlockRfqRecord[] {
    return this.rfqs.filter((rfq) => rfq.account === account).map(({ record }) => record);
  }

  create(account: Account, request: BlockRfqRequest): BlockRfqRecord {
    const { markets, clock } = this.floor;
    checkLegs(markets, request);
    checkMakers(request, account);
    const amount = getTotalAmount(request.legs) ?? 0;
    checkAllocations(request, amount, account, this.accounts);

    const legs = getLegsWithRatio(request.legs).map(({ instrument_name, direction, ratio }) => ({
      instrument_name,
      direction,
      ratio,
    }));
    const structure = structureOf(signedLegsOf({ legs }));
    const open = this.listOpen(account);
    if (open.some((other) => structureOf(signedLegsOf(other)) === structure)) {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'legs', reason: 'duplicate of existing block RFQ' });
    }
    if (open.length >= MOST_OPEN) throw new ExchangeError(13908, 'too_many_open_block_rfqs');

    const { hedge, makers = [], disclosed, trade_allocations } = request;
    const combo = [...markets.instruments.combos.values()].find((one) => structureOf(one.legs) === structure);
    this.lastId += 1;
    const record: BlockRfqRecord = {
      block_rfq_id: this.lastId,
      state: 'open',
      role: 'taker',
      legs,
      amount,
      makers,
      bids: [],
      asks: [],
      creation_timestamp: clock.now(),
      expiration_timestamp: clock.now() + LIFETIME,
      ...(combo && { combo_id: combo.id }),
      ...(hedge && {
        hedge: {
          instrument_name: hedge.instrument_name,
          direction: hedge.direction,
          amount: hedge.amount,
          price: hedge.price,
        },
      }),
      ...(disclosed && { taker: account.main.rfqIdentity }),
      ...(trade_allocations && { trade_allocations }),
    };
    const rfq = { account, record, quotedAt: 0 };
    this.rfqs.unshift(rfq);
    this.report(rfq);
    return record;
  }

  /** Lets what is too old expire, and the makers follow the prices. */
  tick(): void {
    const { clock, markets } = this.floor;
    const now = clock.now();
    for (const rfq of this.rfqs) {
      const { record } = rfq;
      if (record.expiration_timestamp <= now) rfq.record = { ...record, state: 'expired', bids: [], asks: [] };
      else if (now - rfq.quotedAt < QUOTES_PAUSE) continue;
      else rfq.record = { ...record, ...quotesFor(markets, record) };
      rfq.quotedAt = now;
      if (JSON.stringify(rfq.record) !== JSON.stringify(record)) this.report(rfq);
    }
  }

  /** One that has closed leaves the open ones. */
  private report(rfq: Rfq): void {
    const { account, record } = rfq;
    if (record.state === 'open') {
      reportRfq(this.floor.publish, account, record);
      return;
    }
    this.rfqs = this.rfqs.filter((other) => other !== rfq);
    this.past.close(account, record);
  }
}
