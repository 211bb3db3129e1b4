/*
 * Covers the texts of two alerts and the sums of trading volumes. The alerts are rendered and
 * compared by their plain text, in which neighbouring elements follow each other without a space.
 * The volumes are checked as numbers, with entries that lack a price, a place in the list or a
 * volume.
 */
import { render } from '@testing-library/react';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { instrument } from '../../store/testing/records';
import { sumVolumes } from '../footer/useTradingVolumes';
import { DisabledInstrumentKindAlert } from './DisabledInstrumentKindAlert';
import { UserLocksAlert } from './UserLocksAlert';

const lock = (currency: string, message = '') => ({ currency, message, locked: true });
/**
 * Tied to the end, so a row that expects it also proves that no reason is shown after the contact
 * line.
 */
const CONTACT = /Please contact support@zolvant.example if you wish to unlock the account\.$/;

// The second row has two different reasons and so shows neither. In the last row the flag for a
// single message is true but must be ignored, and ETH stands without a colon because it has no
// message.
test.each([
  ['all, for one reason', true, true, [lock('BTC', 'Audit'), lock('ETH', 'Audit')], /the account\.Audit$/],
  ['all, for several reasons', true, false, [lock('BTC', 'Audit'), lock('ETH', 'Debt')], CONTACT],
  ['all, without a reason', true, true, [lock('BTC'), lock('ETH')], CONTACT],
  ['some', false, true, [lock('BTC', 'Audit'), lock('ETH')], /following currencies:BTC: AuditETH$/],
])('locked currencies: %s', (_, isAll, isSingle, locks, expected) => {
  const { container } = render(
    <UserLocksAlert isAllCurrenciesLocked={isAll} isLockedWithSingleMessage={isSingle} locksList={locks} />,
  );
  expect(container.textContent).toMatch(expected);
});

// The perpetual is named as Futures, since that product comes before Perpetuals in the list below.
// The option belongs to no disabled product, and a name that is unknown or missing draws nothing.
test.each([
  ['BTC-PERPETUAL', 'Futures are disabled for trading on your account. Only reduce orders are allowed.'],
  ['BTC_USDC', 'Spot are disabled for trading on your account.'],
  ['BTC-25JUN27-100000-C', ''],
  ['unknown', ''],
  [undefined, ''],
])('disabled products of %s', (name, expected) => {
  const names = ['BTC-PERPETUAL', 'BTC_USDC', 'BTC-25JUN27-100000-C'];
  // The alert gets only a name, so the instruments have to be in place before it is rendered.
  InstrumentsMap.setInstruments(Object.fromEntries(names.map((one) => [one, instrument(one)])));
  // The first key is one the app doesn't know. It must be skipped without ending the search.
  const products = [
    { productKey: 'something new' },
    { productKey: 'futures', productLabel: 'Futures' },
    { productKey: 'perpetual', productLabel: 'Perpetuals' },
    { productKey: 'spots', productLabel: 'Spot' },
  ];
  const { container } = render(<DisabledInstrumentKindAlert disabledProducts={products} instrumentName={name} />);
  expect(container.textContent).toBe(expected);
});

test('only volumes with a known price count', () => {
  const entry = (currency: string, futures_volume: number, calls_volume: number, puts_volume: number) => ({
    currency,
    futures_volume,
    calls_volume,
    puts_volume,
  });
  // SOL has volumes but no price, OTHER has a price but isn't asked for, and XRP has a price but
  // no entry. SOL and XRP stay in the result with zeros, and OTHER is left out.
  const entries = [entry('BTC', 2, 1, 3), entry('ETH', 5, 0, 5), entry('SOL', 9, 9, 9), entry('OTHER', 1, 1, 1)];
  // BTC gives 2 × 100 = 200 for futures and (1 + 3) × 100 = 400 for options, ETH gives 5 × 10 = 50
  // for each. That makes 250 and 450, together 700.
  expect(sumVolumes(['BTC', 'ETH', 'SOL', 'XRP'], entries, { btc: 100, eth: 10, other: 1, xrp: 1 })).toEqual({
    totalVolume: 700,
    futures: 250,
    options: 450,
    perCurrency: {
      BTC: { futures: 2, options: 4, futuresUsd: 200, optionsUsd: 400 },
      ETH: { futures: 5, options: 5, futuresUsd: 50, optionsUsd: 50 },
      SOL: { futures: 0, options: 0, futuresUsd: 0, optionsUsd: 0 },
      XRP: { futures: 0, options: 0, futuresUsd: 0, optionsUsd: 0 },
    },
  });
});
