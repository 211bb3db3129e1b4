/*
 * Checks the texts a user sees for log entries, both in the details and in the list. A helper
 * fills up a partial entry, renders it in the two components one after the other and returns the
 * texts by label. The first table covers the figures of trades by kind of instrument, the second
 * the descriptions and some amounts by type of entry. Both rely on the instruments set once before
 * the tests.
 */
import { render } from '@testing-library/react';
import type { SubaccountRecord } from '../../../api-client/types/account';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { InstrumentsMap } from '../../../model/instruments/InstrumentsMap';
import { createTestApp } from '../../../testing/createTestApp';
import { TransactionListItem } from '../TransactionListItem';
import { TransactionDetailsItems } from './TransactionDetailsItems';

/**
 * Builds an entry for the map of instruments; the cast allows a record with just the fields for
 * the steps.
 */
const steps = (name: string, min_trade_amount: number, tick_size: number) =>
  [name, { instrument_name: name, min_trade_amount, tick_size } as InstrumentRecord] as const;

// InstrumentsMap is shared state that has to be filled before anything is rendered.
// SOL-24JUN22-40-C is absent from it, which makes its case one of an unlisted option.
beforeAll(() =>
  InstrumentsMap.setInstruments(
    Object.fromEntries([
      steps('BTC-PERPETUAL', 10, 0.5),
      steps('BTC_USDC-PERPETUAL', 0.001, 0.5),
      steps('BTC_USDC', 0.0001, 1),
      steps('BTC-25DEC26-90000-C', 0.1, 0.0001),
      steps('XRP_USDC-25DEC26-2d5-C', 1000, 0.0001),
    ]),
  ),
);

/**
 * Account 1 is the default user of the entries and account 2 the other side of own transfers. An
 * id outside this list stands for another user.
 */
const accounts = [
  { id: 1, username: 'trader', type: 'main' },
  { id: 2, username: 'hedge', type: 'subaccount' },
] as SubaccountRecord[];

/**
 * Removes all but printable ASCII, such as no-break spaces, so the expected texts can be typed
 * plainly. Texts of neighbouring elements are joined without a space, hence "15.00(FB: 3.00)".
 */
const textOf = (element: Element | null | undefined) =>
  (element?.textContent ?? '').replace(/[^\x20-\x7e]/g, '').trim();

/** The texts of the details by label, and the amount in the list. */
function show(changes: Partial<TransactionLogRecord>): Record<string, string> {
  // By default an entry is a BTC trade of the main account. The changes are spread last, so a case
  // can replace any of these fields.
  const transaction = {
    id: 1,
    timestamp: 0,
    type: 'trade',
    currency: 'BTC',
    user_id: 1,
    username: 'trader',
    ...changes,
  };
  // USDC amounts get 2 decimals and others 8, so a cash flow of 100 reads "100.00" and one of
  // 0.00001 reads "0.00001000".
  const decimals = transaction.currency === 'USDC' ? 2 : 8;
  const app = createTestApp();
  const sheet = render(
    <TransactionDetailsItems transaction={transaction} accounts={accounts} decimals={decimals} />,
    app,
  );
  // Relies on the layout of a row: the label is its first child and the value its last. If two
  // rows had the same label, the later one would replace the earlier in the result.
  const rows = [...sheet.container.children].map((row) => [
    textOf(row.firstElementChild),
    textOf(row.lastElementChild),
  ]);
  sheet.unmount();
  const { container, unmount } = render(
    <TransactionListItem transaction={transaction} onPress={() => {}} decimals={decimals} />,
    app,
  );
  // Follows the nesting of the list item to its amount. If that layout changes, the optional
  // chaining gives an empty text instead of an error, and the cases with inList fail.
  const inList = textOf(container.firstElementChild?.firstElementChild?.lastElementChild);
  // The currency can be an image with a label, which is added to the amount as in "0.500 BTC".
  // Without an image the trim leaves just the amount, as in "$200".
  const unit = container.querySelector('[role=img]')?.getAttribute('aria-label') ?? '';
  unmount();
  return { ...Object.fromEntries(rows), inList: `${inList} ${unit}`.trim() };
}

// The expected rates follow from the numbers in each case. Linear: 15 * 100 / (0.5 * 60000) =
// 0.05%. Spot: 0.0005 * 100 / 0.5 = 0.1% in the bought coin, and 30 * 100 / (0.5 * 60000) = 0.1%
// in the paid one. The option in coins has 0.0003 / 1, without a percent sign.
test.each<[string, Partial<TransactionLogRecord>, Record<string, string>]>([
  [
    'an inverse perpetual',
    { instrument_name: 'BTC-PERPETUAL', side: 'open buy', amount: 200, price: 60000, commission: 0.00000167 },
    { inList: '$200', 'Type/Side': 'Trade/Open buy', Amount: '$200', Price: '$60,000.0', 'Fee Rate': '0.05%' },
  ],
  [
    'a linear perpetual',
    {
      ...{ instrument_name: 'BTC_USDC-PERPETUAL', currency: 'USDC', amount: 0.5, price: 60000, index_price: 60000 },
      ...{ commission: 15, cashflow: 100, change: 88 },
    },
    { inList: '0.500 BTC', 'Fee Rate': '0.05%', 'Fee Charged': '15.00(FB: 3.00)', 'Cash Flow': '100.00' },
  ],
  [
    'a spot pair, in the bought currency',
    { instrument_name: 'BTC_USDC', side: 'open buy', amount: 0.5, price: 60000, commission: 0.0005, cashflow: 0.5 },
    { inList: '0.5000 BTC', 'Type/Side': 'Trade/Buy', 'Fee Rate': '0.1%', 'Cash Flow': '0.5' },
  ],
  [
    'a spot pair, in the paid currency',
    { instrument_name: 'BTC_USDC', currency: 'USDC', amount: 0.5, price: 60000, commission: 30, cashflow: -30000.5 },
    { inList: '0.5000 BTC', 'Fee Rate': '0.1%', 'Cash Flow': '-30000.5' },
  ],
  [
    'a spot pair whose fee is paid from the fee balance',
    { instrument_name: 'BTC_USDC', amount: 0.5, price: 60000, commission: 0.0005, cashflow: 0.5, change: 0.5 },
    { 'Fee Charged': '0.0005(FB: 0.0005)' },
  ],
  [
    'an option in coins',
    {
      ...{ instrument_name: 'BTC-25DEC26-90000-C', amount: 1, price: 0.0045, index_price: 90000, mark_price: 0.0045 },
      ...{ commission: 0.0003, cashflow: -0.0045, change: -0.0048 },
    },
    { inList: '1.0 BTC', 'Index Price': '$90,000.00', 'Fee Rate': '0.0003', 'Cash Flow': '-0.00450000' },
  ],
  [
    'an option in contracts',
    { instrument_name: 'XRP_USDC-25DEC26-2d5-C', currency: 'USDC', amount: 5000, contracts: 5, commission: 1 },
    { inList: '5', Amount: '5', 'Base Amount': '5,000', 'Fee Rate': '-' },
  ],
  [
    'an option that the exchange no longer lists',
    { instrument_name: 'SOL-24JUN22-40-C', currency: 'SOL', amount: 0.5, price: 0.0125, position: 1.5 },
    { inList: '0.5 SOL', Amount: '0.5', Price: '0.0125', Position: '1.5' },
  ],
])('a trade of %s shows the figures of the exchange', (_, transaction, expected) => {
  // Compares just the labels named in a case; the other rows may hold anything.
  expect(show(transaction)).toMatchObject(expected);
});

/**
 * Used for a plain deposit and for a custody withdrawal, where the custody text has to win over
 * the address.
 */
const chain = { addr: 'bc1q', transaction: 'ab12' };
const them = { other_user: 'hedge', other_user_id: 2 };
/**
 * Id 9 is not among the accounts, so the description quotes the name.
 */
const stranger = { other_user: 'stranger', other_user_id: 9 };

// Entries without a type are trades by default. The two cases of type transfer have opposite
// signs, to cover both directions, and something_new reaches the fallback for unknown types.
test.each<[Partial<TransactionLogRecord>, Record<string, string>]>([
  [{ block_rfq_id: 7, combo_id: 'C', info: 'Source: unknown' }, { Info: 'Block RFQ: 7 Combo: C' }],
  [{ block_trade_id: 'B-1' }, { Info: 'Block trade: B-1' }],
  [
    { type: 'deposit', cashflow: 0.00001, info: chain },
    { Info: 'Deposit to: bc1q', 'Cash Flow': '0.00001000' },
  ],
  [{ type: 'withdrawal', info: { state: 'unconfirmed' } }, { Info: 'State: unconfirmed' }],
  [
    { type: 'withdrawal', info: { withdrawal_type: 'custody', custody_name: 'vault', request_id: 3, ...chain } },
    { Info: 'Custody: VAULT Request id: 3' },
  ],
  [
    { type: 'transfer', change: -0.5, info: them },
    { Info: "From main account to subaccount 'hedge'. Amount: 0.5 BTC" },
  ],
  [
    { type: 'transfer', change: 0.0000001, info: stranger },
    { Info: "From 'stranger' to main account. Amount: 0.0000001 BTC" },
  ],
  [
    { type: 'fee_balance_transfer', amount: 0.1, info: { ...them, amount: 0.1 } },
    { Info: "From subaccount 'hedge' to main account. Amount: 0.1 BTC", 'Fee Charged': '0.10000000' },
  ],
  [
    { type: 'settlement', total_interest_pl: 0.001, interest_pl: 0, session_upl: 0.002, cashflow: 0.003 },
    { Funding: '0.00100000(-)', 'Cash Flow': '0.00300000(UPL: 0.00200000)', 'Fee Rate': '-', Info: '' },
  ],
  [
    { profit_as_cashflow: true, cashflow: 0, interest_pl: 0.1 },
    { 'Cash Flow': '(-)', Funding: '(0.10000000)' },
  ],
  [
    { type: 'correction', info: { reason: 'Funding', interest_change: -0.0000005 } },
    { Info: 'Reason: Funding. Interest Change: -0.00000050', Funding: '-0.0000005' },
  ],
  [{ type: 'options_settlement_summary', unrealized_pl: 1, realized_pl: -2 }, { Info: 'UPL: 1 RPL: -2' }],
  [{ type: 'unlock_deposit_balance', locked_balance_change: -1 }, { Info: 'Locked balance change: -1' }],
  [{ type: 'liquidation transfer', info: { ...them, role: 'destination' } }, { Info: 'From user hedge (uid: 2)' }],
  [{ type: 'position move', info: { ...them, role: 'source' } }, { Info: 'To user hedge (uid: 2)' }],
  [
    { type: 'swap', index_price: 60000, info: { swap_id: 's-1' } },
    { Info: 's-1', 'Index Price': '$60,000.00' },
  ],
  [{ type: 'socialized fund', info: 0.5 }, { Info: 'Percentage share: 0.5%' }],
  [
    {
      type: 'implied_equity',
      info: {
        details: { BTC: -0.5, ETH: 2 },
        role: 'source',
        other_side_username: 'hedge',
        other_side_currency: 'ETH',
      },
    },
    { Info: "0.5 BTC, 2 ETH from 'trader' (BTC) to 'hedge' (ETH)." },
  ],
  [{ type: 'external_equity', info: { role: 'source' } }, { Info: 'Source: Zolvant admin.' }],
  [
    { type: 'stake_reward', info: { min_equity: 1.5, ratio: 0.2 } },
    { Info: 'minimum equity:  1.50000000, reward ratio: 0.2' },
  ],
  [
    { type: 'something_new', info: { a: 1 } },
    { 'Type/Side': 'Something_new/', Info: '-' },
  ],
])('an entry with %j has a description', (transaction, expected) => {
  // The keys are the displayed English labels, so rewording a label fails here as well.
  expect(show(transaction)).toMatchObject(expected);
});
