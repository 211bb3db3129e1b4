import { act, fireEvent, render, screen } from '@testing-library/react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, position as record } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import type { ComposedPosition } from '../ComposedPosition';
import { composePositions } from '../model/composePositions';
import { PositionCloseLimit } from './PositionCloseLimit';
import { PositionCloseMarket } from './PositionCloseMarket';

const INVERSE = 'BTC-PERPETUAL';
const OPTION = 'BTC-25JUN27-100000-C';
const LINEAR_OPTION = 'SOL_USDC-25JUN27-200-C';

const optionTicks = { tick_size: 0.0001, tick_size_steps: [{ above_price: 0.005, tick_size: 0.0005 }] };
const instruments: Record<string, InstrumentRecord> = {
  [INVERSE]: instrument(INVERSE, { min_trade_amount: 10 }),
  [OPTION]: instrument(OPTION, { ...optionTicks, min_trade_amount: 0.1 }),
  [LINEAR_OPTION]: instrument(LINEAR_OPTION, { tick_size: 0.1, min_trade_amount: 0.3, contract_size: 0.3 }),
};

const compose = (name: string, size: number, mark_price: number): ComposedPosition => {
  const kind = instruments[name]?.kind ?? 'future';
  const [position] = composePositions({
    positions: [{ ...record(name, size), kind, mark_price }],
    tickersData: {},
    expirationTicksData: {},
    instruments,
    estimatedLiquidationRatioMap: {},
  });
  if (!position) throw new Error('There is always one for one');
  return position;
};

let requests: [method: string, params: unknown][];
let onEnd: jest.Mock;
/** The answers that the exchange holds back. */
let answers: (() => void)[];

beforeEach(() => {
  requests = [];
  answers = [];
  onEnd = jest.fn();
  InstrumentsMap.setInstruments(instruments);
  jest.spyOn(console, 'info').mockImplementation(() => {});
});

afterEach(async () => {
  await answerAll();
  jest.restoreAllMocks();
});

const answerAll = () =>
  act(async () => {
    for (const answer of answers) answer();
  });

type Sheet = typeof PositionCloseMarket | typeof PositionCloseLimit;

async function open(First: Sheet, position: ComposedPosition) {
  let isRefusing = false;
  const answer = (method: string) => (params: unknown) => {
    requests.push([method, params]);
    if (isRefusing) throw { code: 11030, message: 'other_reject' };
    return new Promise((resolve) => answers.push(() => resolve({ order: {}, trades: [] })));
  };
  const methods = ['private/buy', 'private/sell', 'private/close_position'];
  const app = createTestApp(Object.fromEntries(methods.map((method) => [method, answer(method)])));
  app.store.dispatch(inventoryActions.updateInstrumentsList(Object.values(instruments)));
  await app.logIn();
  const sheet = (now: ComposedPosition, Sheet: Sheet) => (
    <SheetHost>
      <Sheet isOpen position={now} onCancel={onEnd} onDismiss={onEnd} />
    </SheetHost>
  );
  const { rerender } = render(sheet(position, First), app);
  const refuse = () => {
    isRefusing = true;
  };
  return { ...app, refuse, show: (now: ComposedPosition, Sheet = First) => rerender(sheet(now, Sheet)) };
}

const press = (testId: string) => act(async () => void fireEvent.click(screen.getByTestId(testId)));
const type = (field: 'amount' | 'price', value: string) => {
  const input = screen.getByTestId(`positionCloseLimit.${field}`);
  fireEvent.focus(input);
  fireEvent.change(input, { target: { value } });
  return input;
};

type Case = {
  what: string;
  position: [name: string, size: number, markPrice: number];
  amount?: string;
  price?: string;
  /** Missing if the form blocks the order */
  order?: object;
};

test.each<Case>([
  {
    what: 'the whole of a long position, at the mark price',
    position: [INVERSE, 1000, 50_000.3],
    order: { direction: 'sell', amount: 1000, price: 50_000.5 },
  },
  { what: 'a short one', position: [INVERSE, -1000, 50_000], order: { direction: 'buy', amount: 1000, price: 50_000 } },
  {
    what: 'a part at another price',
    position: [INVERSE, 1000, 50_000],
    amount: '200',
    price: '51000.3',
    order: { direction: 'sell', amount: 200, price: 51_000.5 },
  },
  {
    what: 'never more than there is',
    position: [INVERSE, 1000, 50_000],
    amount: '5000',
    order: { direction: 'sell', amount: 1000, price: 50_000 },
  },
  {
    what: 'contracts, in exact decimals',
    position: [LINEAR_OPTION, 2.4, 3.21],
    amount: '7',
    order: { direction: 'sell', contracts: 7, amount: 2.1, price: 3.2 },
  },
  {
    what: 'a cheap option at its smallest price',
    position: [OPTION, -0.3, 0.00001],
    order: { direction: 'buy', amount: 0.3, price: 0.0001 },
  },
  {
    what: 'the tick of a higher price',
    position: [OPTION, 0.3, 0.0521],
    price: '0.0533',
    order: { direction: 'sell', amount: 0.3, price: 0.0535 },
  },
  { what: 'no broken amount', position: [INVERSE, 1000, 50_000], amount: '15' },
  { what: 'no broken amount below 1', position: [OPTION, 0.3, 0.05], amount: '0.15' },
  { what: 'no empty amount', position: [INVERSE, 1000, 50_000], amount: '' },
  { what: 'no price of 0', position: [INVERSE, 1000, 50_000], price: '0.1' },
  { what: 'no empty price', position: [INVERSE, 1000, 50_000], price: '' },
])('a limit order closes $what, even while its field has the focus', async ({ position, amount, price, order }) => {
  await open(PositionCloseLimit, compose(...position));
  if (amount !== undefined) type('amount', amount);
  if (price !== undefined) type('price', price);
  const confirm = screen.getByTestId('PositionCloseLimit.confirm');
  if (!order) return expect(confirm.getAttribute('aria-disabled')).toBe('true');

  await press('PositionCloseLimit.confirm');
  await press('PositionCloseLimit.create');
  const rest = { type: 'limit', time_in_force: 'good_til_cancelled', post_only: false, reduce_only: true };
  expect(requests.map(([, params]) => params)).toEqual([{ instrument_name: position[0], ...rest, ...order }]);
});

test('a pasted "1,125", which may stand for 1.125, does not close a whole position of 1000', async () => {
  await open(PositionCloseLimit, compose(INVERSE, 1000, 50_000));
  type('amount', '200');
  type('amount', '1,125');
  await press('PositionCloseLimit.confirm');
  await press('PositionCloseLimit.create');
  expect(requests).toMatchObject([['private/sell', { amount: 200 }]]);
});

test('a market order closes the position as it is at the press, once', async () => {
  const app = await open(PositionCloseMarket, compose(INVERSE, 1000, 50_000));
  app.show(compose(INVERSE, 3000, 50_000));
  expect(screen.getByText('$3,000')).toBeTruthy();
  await press('PositionCloseMarket.create');
  await press('PositionCloseMarket.create');
  app.show(compose(INVERSE, 2000, 50_000));
  expect(screen.getByText('$3,000')).toBeTruthy();
  expect(requests).toEqual([['private/close_position', { instrument_name: INVERSE, type: 'market' }]]);
  expect(onEnd).not.toHaveBeenCalled();
  await answerAll();
  await until(() => onEnd.mock.calls.length === 1);
});

test.each([
  { change: 'grows', size: 3000 },
  { change: 'turns round', size: -1000 },
])('a market close is not sent if the position $change during the touch', async ({ size }) => {
  const app = await open(PositionCloseMarket, compose(INVERSE, 1000, 50_000));
  fireEvent.mouseDown(screen.getByTestId('PositionCloseMarket.create'), { buttons: 1 });
  app.show(compose(INVERSE, size, 50_000));
  fireEvent.mouseUp(screen.getByTestId('PositionCloseMarket.create'));
  await press('PositionCloseMarket.create');
  expect(requests).toEqual([]);
});

test.each([PositionCloseMarket, PositionCloseLimit])('a refused close leaves its sheet open', async (Sheet) => {
  const app = await open(Sheet, compose(INVERSE, 1000, 50_000));
  app.refuse();
  if (Sheet === PositionCloseLimit) await press('PositionCloseLimit.confirm');
  await press(`${Sheet.name}.create`);
  expect(screen.getByTestId(`${Sheet.name}.create`).getAttribute('aria-disabled')).not.toBe('true');
  expect([requests.length, onEnd.mock.calls.length]).toEqual([1, 0]);
});

test('a second limit close waits for the answer to the first, the market close waits for nothing', async () => {
  const position = compose(INVERSE, 1000, 50_000);
  const app = await open(PositionCloseLimit, position);
  await press('PositionCloseLimit.confirm');
  await press('PositionCloseLimit.create');
  app.show(position, PositionCloseMarket);
  await press('PositionCloseMarket.create');
  expect(requests.map(([method]) => method)).toEqual(['private/sell', 'private/close_position']);

  app.show(position, PositionCloseLimit);
  const isWaiting = () => screen.getByTestId('PositionCloseLimit.confirm').getAttribute('aria-disabled') === 'true';
  expect(isWaiting()).toBe(true);
  await answerAll();
  await until(() => !isWaiting());
});

test('an open sheet closes when the user changes', async () => {
  const app = await open(PositionCloseMarket, compose(INVERSE, 1000, 50_000));
  await app.logIn(6);
  expect(onEnd).toHaveBeenCalled();
});
