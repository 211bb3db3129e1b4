/*
 * Renders the order book, the greeks panel and the info tab for one instrument of each kind,
 * connected to a local test exchange. The instruments must be loaded before a name can be picked,
 * and the exchange is frozen before the first render. For each kind the test waits until live
 * figures are on screen, then findFaults turns the page back into numbers and signs and compares
 * them with the records. Differences are collected by instrument, so one run reports the faults of
 * all kinds together.
 */
import { NavigationContext } from '@react-navigation/native';
import { render, screen, within } from '@testing-library/react';
import type { ContextType } from 'react';
import type { RunningExchange } from '../../local-exchange/server';
import { createConfig } from '../config/createConfig';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { TestProviders } from '../testing/TestProviders';
import { until } from '../testing/until';
import { EventEmitterProvider } from '../trading/trade-events/TradeEvents';
import { GreeksInfo } from './greeks/GreeksInfo';
import { InstrumentInfoTab } from './info/InstrumentInfoTab';
import { OrderBook } from './order-book/OrderBook';

// Reads back every figure on screen, with its currency sign, and compares it with the exchange's own records.

type Kind = {
  /**
   * Also takes the place of the instrument's name if no loaded instrument matches the pattern.
   */
  kind: string;
  /**
   * The first loaded name that matches is used, so a pattern must not fit instruments of another
   * kind.
   */
  name: RegExp;
  /** The title above the book's amounts */
  sizes: string;
  /** The signs before prices, the index, the volume and the open interest; undefined if there is no such figure */
  signs: { price: string; index?: string; volume: string; interest?: string };
};

/**
 * An empty sign and a missing one differ: with '' the figure must be there without a currency
 * sign, as the open interest of the volatility future, while a left-out key means that the block
 * itself must be absent.
 */
const kinds: Kind[] = [
  {
    kind: 'inverse perpetual',
    name: /^BTC-PERPETUAL$/,
    sizes: 'Amount(USD)',
    signs: { price: '$', index: '$', volume: '$', interest: '$' },
  },
  {
    kind: 'inverse future',
    name: /^ETH-\d+[A-Z]+\d+$/,
    sizes: 'Amount(USD)',
    signs: { price: '$', index: '$', volume: '$', interest: '$' },
  },
  {
    kind: 'linear perpetual',
    name: /^XRP_USDC-PERPETUAL$/,
    sizes: 'Amount(XRP)',
    signs: { price: 'USDC', index: 'USDC', volume: 'USDC', interest: 'XRP' },
  },
  {
    kind: 'linear future',
    name: /^BTC_USDC-\d+[A-Z]+\d+$/,
    sizes: 'Amount(BTC)',
    signs: { price: 'USDC', index: 'USDC', volume: 'USDC', interest: 'BTC' },
  },
  {
    kind: 'volatility future',
    name: /^BTCZIVX_USDC-/,
    sizes: 'Amount(BTCZIVX)',
    signs: { price: 'USDC', index: 'USDC', volume: 'USDC', interest: '' },
  },
  { kind: 'inverse spread', name: /^BTC-FS-.*_PERP$/, sizes: 'Amount(USD)', signs: { price: '$', volume: '$' } },
  { kind: 'linear spread', name: /^ETH_USDC-FS-/, sizes: 'Amount(ETH)', signs: { price: 'USDC', volume: 'USDC' } },
  {
    kind: 'inverse option',
    name: /^BTC-\d.*-C$/,
    sizes: 'Amount(BTC)',
    signs: { price: 'BTC', index: '$', volume: 'BTC', interest: 'BTC' },
  },
  {
    kind: 'linear option',
    name: /^SOL_USDC-\d.*-P$/,
    sizes: 'Contracts(SOL)',
    signs: { price: 'USDC', index: 'USDC', volume: '', interest: 'SOL' },
  },
  {
    kind: 'inverse option combo',
    name: /^ETH-STRD-/,
    sizes: 'Amount(ETH)',
    signs: { price: 'ETH', index: '$', volume: '$', interest: 'ETH' },
  },
  {
    kind: 'linear option combo',
    name: /^BTC_USDC-RR-/,
    sizes: 'Contracts(BTC)',
    signs: { price: 'USDC', index: 'USDC', volume: 'USDC', interest: 'BTC' },
  },
  { kind: 'pair', name: /^ETH_USDC$/, sizes: 'Amount(ETH)', signs: { price: 'USDC', index: 'USDC', volume: 'USDC' } },
  {
    kind: 'pair of coins',
    name: /^ETH_BTC$/,
    sizes: 'Amount(ETH)',
    signs: { price: 'BTC', index: 'BTC', volume: '$' },
  },
];

/**
 * "1.23M" is read as 1.23 times 1e6; a figure without a suffix is multiplied by 1.
 */
const UNITS: Record<string, number> = { K: 1e3, M: 1e6, B: 1e9 };

/** A figure as people read it: "$ -1.5K" is -1500 with the sign "$". */
function readFigure(element: Element | null | undefined) {
  // A coin's icon is a glyph with the role "img". Its character is no part of the number, so it is
  // cut from the text, and its accessible name serves as the sign.
  const glyph = element?.querySelector('[role=img]');
  // Without a glyph the pattern /^$/ matches at most an empty text, so nothing is cut. Spaces and
  // commas go next: "$ 1,234.5" becomes "$1234.5".
  const text = (element?.textContent ?? '').replace(glyph?.textContent || /^$/, '').replaceAll(/[\s,]/g, '');
  // A text that doesn't begin with a figure gives no match, and its number becomes NaN. NaN is
  // near nothing, so the comparison then reports a fault.
  const [, dollar = '', number, unit = ''] = text.match(/^(\$?)(-?[\d.]+)([KMB]?)/) ?? [];
  return { sign: glyph?.getAttribute('aria-label') ?? dollar, number: Number(number) * (UNITS[unit] ?? 1) };
}

/** Formats a value with as many decimals as the step has. */
const write = (value: number, step: number) => {
  // A step of 0.0005 is first written "0.0005000000", then cut to "0.0005", which gives 4
  // decimals; a step of 1 ends as "1" and gives 0. toFixed also keeps tiny steps out of exponent
  // notation, where there would be no decimals to count.
  const decimals =
    step
      .toFixed(10)
      .replace(/\.?0*$/, '')
      .split('.')[1]?.length ?? 0;
  return value.toLocaleString('en-US', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
};

/**
 * Whether two figures are equal at the precision on screen: prices show five digits, or as many as their tick size has.
 */
const isNear = (a: number, b: number, tick?: number) =>
  Math.abs(a - b) <= (tick ? Math.max(Math.abs(b) * 0.0001, tick) : Math.max(Math.abs(b) * 0.005, 0.00006));

/** Label and value of each row of a list. */
const rowsOf = (list: HTMLElement) =>
  new Map(
    [...list.querySelectorAll('div')].flatMap((row) => {
      // Only a div with exactly two children and some text in the second counts as a row, which
      // skips the containers around the rows. The value is kept as an element because readFigure
      // needs its icon.
      const [label, value, ...others] = row.children;
      const isRow = label && !others.length && value?.textContent;
      return isRow ? [[label.textContent, value] as const] : [];
    }),
  );

/** The mark or index price between asks and bids. */
const centrePrice = () => screen.getByTestId('last-price').parentElement?.lastElementChild;

/**
 * Gives null while the tab renders nothing, where getByTestId would throw.
 */
const details = () => screen.queryByTestId('contract-details');

/**
 * The buttons come as one flat list in which a price is followed by its amount, so the button at
 * each even position is paired with the next one. A level that reads "-" becomes null, which is
 * what findFaults expects beyond the end of the book.
 */
const levelsOf = (side: 'asks' | 'bids') => {
  const figures = within(screen.getByTestId(side)).getAllByRole('button');
  const rows = figures.flatMap((price, i) => (i % 2 ? [] : [[price, figures[i + 1]]]));
  return rows.map((row) => row.map((figure) => (figure?.textContent === '-' ? null : readFigure(figure).number)));
};

/**
 * Reports the screen as focused; otherwise InstrumentInfoTab would render nothing. addListener has
 * to return a function, since that is called to unsubscribe on unmount.
 */
const navigation = { isFocused: () => true, addListener: () => () => {} } as unknown as ContextType<
  typeof NavigationContext
>;

type Records = ReturnType<RunningExchange['control']['readInstrument']>;

/** The differences between the screen and the exchange's records. */
function findFaults({ sizes, signs }: Kind, { instrument, ticker, book }: Records): unknown[] {
  const faults: unknown[] = [];
  // Notes a difference and goes on, so one wrong figure doesn't hide the others. Two numbers need
  // only be near each other; anything else must be identical. Without a tick, 1.23M passes for
  // 1,234,567: they are 4,567 apart, and half a percent allows about 6,173.
  const check = (what: string, shown: unknown, expected: unknown, tick?: number) => {
    const isRight =
      typeof shown === 'number' && typeof expected === 'number' ? isNear(shown, expected, tick) : shown === expected;
    if (!isRight) faults.push({ what, shown, expected });
  };
  const { stats, greeks } = ticker;
  const isSpot = instrument.kind === 'spot';
  const isCombo = instrument.kind.endsWith('combo');
  const isOption = instrument.kind === 'option';
  // Books that count in contracts show the exchange's amount divided by the contract size: 50
  // coins at 10 per contract read 5. The divisor is 1 for the others.
  const contractSize = sizes.startsWith('Contracts') ? (instrument.contract_size ?? 1) : 1;

  // The exchange's first ask is the last one on screen, so the asks are turned round to match by
  // index.
  const asks = levelsOf('asks').reverse();
  const bids = levelsOf('bids');
  // Goes by the rows on screen: deeper levels of the book aren't compared, and a row without a
  // level in the book must be empty.
  for (const [side, levels, shown] of [['ask', book.asks, asks] as const, ['bid', book.bids, bids] as const]) {
    shown.forEach(([price, amount], row) => {
      check(`${side} ${row}`, price, levels[row]?.price ?? null);
      check(`amount of ${side} ${row}`, amount, levels[row] ? levels[row].amount / contractSize : null);
    });
  }
  check('sizes', screen.getByTestId('order-book').textContent?.includes(sizes), true);
  const price = isSpot ? ticker.index_price : ticker.mark_price;
  // Compared as text, so the number of decimals must be right as well.
  check('price in the centre', centrePrice()?.textContent, write(price, instrument.tick_size));

  const blocks = within(screen.getByTestId('instrument-info'));
  const checkBlock = (label: string, sign: string | undefined, value: number | null | undefined) => {
    const block = blocks.queryByText(label)?.closest('[role=button]');
    // Covers both mismatches, a block that shouldn't be there and one that is missing. It also
    // ends the check when the block is rightly absent.
    if (sign === undefined || !block) return check(label, Boolean(block), sign !== undefined);
    // The block's text is its value followed directly by its label, so an unknown last price reads
    // "-Last Price".
    if (value === undefined || value === null) return check(label, block.textContent, `-${label}`);
    const figure = readFigure(block.firstElementChild);
    check(`sign of ${label}`, figure.sign, sign);
    // Prices are held to their tick size; volume and open interest are abbreviated and get the
    // wider tolerance.
    check(label, figure.number, value, /Price|24h (Low|High)/.test(label) ? instrument.tick_size : undefined);
  };
  checkBlock('Last Price', signs.price, ticker.last_price);
  checkBlock('Index Price', signs.index, ticker.index_price);
  checkBlock('Mark Price', signs.price, ticker.mark_price);
  checkBlock('24h Low', signs.price, stats.low);
  checkBlock('24h High', signs.price, stats.high);
  checkBlock('Min Sell Price', signs.price, ticker.min_price);
  checkBlock('Max Buy Price', signs.price, ticker.max_price);
  checkBlock('24h Volume', signs.volume, isOption ? stats.volume / contractSize : stats.volume_usd);
  // Has to match the addition that openInterestBlocks makes to the label.
  const coin = instrument.future_type === 'linear' ? ' (coin)' : '';
  checkBlock(`Open Interest${coin}`, signs.interest, ticker.open_interest);

  const figures = rowsOf(screen.getByTestId('greeks-info'));
  // Spot pairs have no such panel in the app
  if (!isCombo && !isSpot)
    check('Index', readFigure(figures.get('Index')).number, ticker.index_price, instrument.tick_size);
  // For anything but an option the expected value is undefined, so a Delta row that shows up there
  // is a fault too.
  check('Delta', figures.get('Delta')?.textContent, isOption ? greeks?.delta?.toFixed(2) : undefined);
  check('Gamma', figures.get('Gamma')?.textContent, isOption ? greeks?.gamma?.toFixed(5) : undefined);

  const terms = rowsOf(screen.getByTestId('contract-details'));
  const minOrder = readFigure(terms.get('Min. Order Size'));
  // Options state their minimum in contracts: an amount of 10 with a contract size of 10 must read
  // 1.
  check('minimum order', minOrder.number, instrument.min_trade_amount / (isOption ? contractSize : 1));
  const [, sizeCurrency = ''] = sizes.match(/\((.*)\)/) ?? [];
  // "Amount(USD)" leads to "$" and BTCZIVX to no sign at all. Any other currency, such as BTC, is
  // expected as the accessible name of its icon.
  const sign = { USD: '$', BTCZIVX: '' }[sizeCurrency] ?? sizeCurrency;
  if (!isOption) check('sign of the minimum order', minOrder.sign, sign);
  const tickLabel = isOption && instrument.tick_size_steps?.length ? 'Tick Size (prices up to 0.005)' : 'Tick Size';
  check('tick', terms.get(tickLabel)?.textContent, write(instrument.tick_size, instrument.tick_size));
  // The contract details of a spot pair end with the tick size; it has no settlement or expiry
  // rows.
  if (isSpot) return faults;
  check('settlement', terms.get('Settlement Currency')?.textContent, instrument.settlement_currency);
  const expiry = terms.get('Expiry Date')?.textContent;
  if (instrument.settlement_period === 'perpetual') check('expiry', expiry, 'Perpetual');
  else
    check('expiry', new Date(`${expiry} UTC`).toISOString(), new Date(instrument.expiration_timestamp).toISOString());
  return faults;
}

test('an instrument of each kind shows the figures that the exchange has', async () => {
  const exchange = await startTestExchange();
  const app = startApp(exchange);
  // The callback gives false while no instrument has loaded, and the list of names as soon as
  // there are some.
  const names = await until(() => {
    const loaded = Object.keys(app.store.getState().inventory.instruments);
    return loaded.length > 0 && loaded;
  });
  // Frozen before the first render, so that the figures on screen and the records read afterwards
  // can be compared at rest.
  exchange.control.freeze();

  const faults: Record<string, unknown[]> = {};
  for (const kind of kinds) {
    const name = names.find((each) => kind.name.test(each)) ?? kind.kind;
    const { unmount } = render(
      <TestProviders client={app.client} store={app.store} config={createConfig()}>
        <NavigationContext value={navigation}>
          <SheetHost>
            <EventEmitterProvider>
              <OrderBook instrumentName={name} />
              <GreeksInfo instrumentName={name} />
            </EventEmitterProvider>
            <InstrumentInfoTab instrumentName={name} />
          </SheetHost>
        </NavigationContext>
      </TestProviders>,
    );
    // Each of these has a subscription of its own
    const hasArrived = (element: Element | null | undefined) => /\d/.test(element?.textContent ?? '');
    // A digit is the sign that data has come in, since the placeholder "-" has none.
    await until(() => hasArrived(screen.getByTestId('bids')) && hasArrived(centrePrice()) && hasArrived(details()));
    const found = findFaults(kind, exchange.control.readInstrument({ name }));
    if (found.length) faults[name] = found;
    // The next kind uses the same test ids, and getByTestId throws if it finds two elements.
    unmount();
  }
  // Compared with an empty object, so a failure prints the faults of each instrument.
  expect(faults).toEqual({});
});
