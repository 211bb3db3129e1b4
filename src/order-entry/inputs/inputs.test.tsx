/*
 * Drives the price and amount fields through a real store and event emitter, and compares the text
 * on screen with the figure that the order holds. `open` renders one field inside `Form`, which
 * plays the parent that owns the figure, and returns actions such as typing, leaving the field or
 * pressing a price in the order book. `Form` publishes its state in the module variable `form` on
 * each render, which lets the actions change the order from outside and `now` read it back. Most
 * cases end by comparing `now()` with a pair made by `holds`.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument } from '../../store/testing/records';
import { createTestApp } from '../../testing/createTestApp';
import type { PriceType } from '../../trading/orders/PriceType';
import { EventEmitterProvider, type TradeEventEmitter, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { AmountInput } from './AmountInput';
import { PriceInput } from './PriceInput';

const PERPETUAL = 'BTC-PERPETUAL';
const LINEAR = 'BTC_USDC-PERPETUAL';
const OPTION = 'BTC-25JUN27-100000-C';
const LINEAR_OPTION = 'SOL_USDC-25JUN27-200-C';
const SPREAD = 'BTC-FS-25JUN27_PERP';
const STRADDLE = 'BTC-STRD-25JUN27-100000';

/**
 * The tick is 0.0001 up to a price of 0.005 and 0.0005 above it, so 0.0043 is a valid price but
 * 0.0052 is not.
 */
const optionTicks = { tick_size: 0.0001, tick_size_steps: [{ above_price: 0.005, tick_size: 0.0005 }] };
/**
 * The smallest amounts differ on purpose, as the tests on rounding amounts below depend on them:
 * 10 for the perpetual, 0.0001 for the linear one, and 10 for the linear option, which is one
 * contract of 10.
 */
const records = [
  instrument(PERPETUAL, { min_trade_amount: 10 }),
  instrument(LINEAR, { min_trade_amount: 0.0001 }),
  instrument(OPTION, { ...optionTicks, min_trade_amount: 0.1 }),
  instrument(LINEAR_OPTION, { tick_size: 0.1, min_trade_amount: 10, contract_size: 10 }),
  instrument(SPREAD),
  instrument(STRADDLE, optionTicks),
];

/**
 * Null means no figure yet, and NaN stands for a text that is empty or unfinished.
 */
type Figure = number | null;
type Field = { shown: string; order: Figure };

/**
 * With a `priceType` the form renders a price field, without one an amount field.
 */
type FormProps = { instrumentName: string; initial: Figure; priceType?: PriceType };

/** The order's figure, and ways to change it from outside the field. */
let form: {
  order: Figure;
  emitter: TradeEventEmitter;
  setOrder: (figure: Figure) => void;
  setPriceType: (type: PriceType) => void;
};

function Form({ instrumentName, initial, priceType }: FormProps) {
  const [order, setOrder] = useState(initial);
  const [type, setPriceType] = useState(priceType);
  const [isReverseCurrency, setIsReverseCurrency] = useState(false);
  // Reassigned on every render, so that `form.order` is the latest figure and not the one from the
  // first render.
  form = { order, emitter: useEventEmitter(), setOrder, setPriceType };
  return type ? (
    <PriceInput instrumentName={instrumentName} priceType={type} orderPrice={order} onChangeOrderPrice={setOrder} />
  ) : (
    <AmountInput
      instrumentName={instrumentName}
      orderAmount={order}
      changeOrderAmount={setOrder}
      markPrice={50_000}
      isReverseCurrency={isReverseCurrency}
      setIsReverseCurrency={setIsReverseCurrency}
    />
  );
}

function open(instrumentName: string, initial: Figure, priceType?: PriceType) {
  const app = createTestApp();
  // The records go into the store and into InstrumentsMap, both before the render, so that the
  // first render already finds the instrument wherever it is looked up.
  app.store.dispatch(inventoryActions.updateInstrumentsList(records));
  InstrumentsMap.setInstruments(Object.fromEntries(records.map((record) => [record.instrument_name, record])));
  const { container } = render(
    <SheetHost>
      <EventEmitterProvider>
        <Form instrumentName={instrumentName} initial={initial} priceType={priceType} />
      </EventEmitterProvider>
    </SheetHost>,
    app,
  );
  // `getByRole` throws if there is more than one match, so a test that opens a second field must
  // call `cleanup` first.
  const field = screen.getByRole<HTMLInputElement>('textbox');
  return {
    text: () => container.textContent,
    /** Each entry is the whole text that the field then holds. */
    enter: (...entries: string[]) => {
      fireEvent.focus(field);
      // The field re-renders between entries. An entry that lacks the separators shown by then
      // plays a key pressed before the formatted text arrived.
      for (const value of entries) fireEvent.change(field, { target: { value } });
    },
    leave: () => fireEvent.blur(field),
    fill: (figure: Figure) => act(() => form.setOrder(figure)),
    // Both updates share one `act`, so the field gets the new type together with its price and
    // never sees the old price in the new unit.
    changeType: (type: PriceType, figure: Figure) =>
      act(() => {
        form.setPriceType(type);
        form.setOrder(figure);
      }),
    pressPrice: (price: number) => act(() => form.emitter.emit('ORDER_BOOK_PRICE_PRESS', price)),
    pressAmount: (amount: number) => act(() => form.emitter.emit('ORDER_BOOK_AMOUNT_PRESS', { amount, price: 1 })),
    reverse: () => fireEvent.click(screen.getByTestId('orderForm.amount.currency')),
    now: (): Field => ({ shown: field.value, order: form.order }),
  };
}

const holds = (shown: string, order: Figure): Field => ({ shown, order });
/**
 * `toEqual` treats NaN as equal to NaN, so this pair can be compared like the others.
 */
const nothing = holds('', Number.NaN);

// Each row starts from an order at `before`, enters the texts in turn and checks the end state.
// After "5000" the field shows "5,000", so a typed 1 makes "5,0001", which must be regrouped to
// "50,001". A comma can be a separator or a decimal point: it is a point in "0,5" and a separator
// in "1,500.5". Where a row ends in "5" and 5, the entry was refused and the earlier price stayed.
// Deleting a separator also takes the digit before it, so "1,234567" becomes "123,567".
test.each<[what: string, before: number, entries: string[], Field]>([
  ['typed', 5, ['50', '500', '5000', '5,0001'], holds('50,001', 50001)],
  ['quicker than the separators come', 5, ['5000', '50001', '500012'], holds('500,012', 500012)],
  ['quicker than its point comes', 5, ['1000', '1000,', '1000,5', '1000,55', '1000,5'], holds('1,000.5', 1000.5)],
  ['quicker than a refused key goes', 5, ['0,', '0,,', '0,,2', '0,,25'], holds('0.25', 0.25)],
  ['in wide characters', 5, ['０', '0。', '0.５'], holds('0.5', 0.5)],
  ['with a wide comma for a point', 5, ['1，'], holds('1.', 1)],
  ['pasted in wide characters', 5, ['１，５００．５'], holds('1,500.5', 1500.5)],
  ['a point', 1234, ['1,234.'], holds('1,234.', 1234)],
  ['a comma for a point', 1234, ['1,234,', '1,234.5'], holds('1,234.5', 1234.5)],
  ['a comma in the middle', 1234, ['1,23,4'], holds('123.4', 123.4)],
  ['a point before a separator', 1234, ['1.,234'], holds('1.234', 1.234)],
  ['a second point', 12.5, ['1.2.5'], holds('12.5', 12.5)],
  ['overwritten by a part of it', 7500, ['750'], holds('750', 750)],
  ['the separator deleted', 1234567, ['1,234567'], holds('123,567', 123567)],
  ['a digit deleted', 12345, ['12,45'], holds('1,245', 1245)],
  ['the first digit deleted', 10500, ['0,500'], holds('0500', 500)],
  ['pasted with separators', 500, ['1,500.5'], holds('1,500.5', 1500.5)],
  ['pasted with separators behind other digits', 10, ['1018,000'], holds('1,018,000', 1_018_000)],
  ['pasted with blanks', 5, [' 1 500 '], holds('1,500', 1500)],
  ['pasted with a decimal comma', 100, ['0,5'], holds('0.5', 0.5)],
  ['pasted with points for separators', 5, ['1.234,5'], holds('5', 5)],
  ['pasted with a sign or a unit', 5, ['-7', '$7', '7e3', '10²'], holds('5', 5)],
  ['more digits than a number has', 5, ['0.12345678901234567'], holds('5', 5)],
  ['emptied', 5, [''], nothing],
  ['unfinished', 5, ['', '.'], holds('.', Number.NaN)],
])('an order holds the price that its field shows: %s', (_, before, entries, expected) => {
  const field = open(PERPETUAL, before, 'limit');
  field.enter(...entries);
  expect(field.now()).toEqual(expected);
});

test.each<[entries: string[], Field]>([
  // Without the selection, the first and last digits would seem unchanged
  [['12345'], holds('12,345', 12_345)],
  [['1,5'], holds('1.5', 1.5)],
  [['12,5'], holds('12.5', 12.5)],
  [[','], holds('.', Number.NaN)],
])('all of 12,345 is overwritten by %j', (entries, expected) => {
  const field = open(PERPETUAL, 12_345, 'limit');
  const input = screen.getByRole<HTMLInputElement>('textbox');
  input.select();
  // `fireEvent.change` sends no `beforeinput` event of its own. It is sent here while the
  // selection still spans the old text, which is how the field can learn what the entry replaces.
  fireEvent(input, new InputEvent('beforeinput', { bubbles: true }));
  field.enter(...entries);
  expect(field.now()).toEqual(expected);
});

// Both keys remove the comma of "12,345" and so yield the same text, "12345". Only the caret tells
// them apart. Backspace from behind the comma, at 3, also removes the 2 and leaves "1,345". Delete
// from before it, at 2, changes nothing, and the comma comes back.
test.each([
  { key: 'Backspace', caret: 3, expected: holds('1,345', 1345) },
  { key: 'Delete', caret: 2, expected: holds('12,345', 12_345) },
])('$key at a separator', ({ caret, expected }) => {
  const field = open(PERPETUAL, 12_345, 'limit');
  const input = screen.getByRole<HTMLInputElement>('textbox');
  input.setSelectionRange(caret, caret);
  fireEvent(input, new InputEvent('beforeinput', { bubbles: true }));
  field.enter('12345');
  expect(field.now()).toEqual(expected);
});

// The same entry can round differently, since the tick depends on the price type and on the price
// itself. For the option, 0.0052 lies above 0.005, where the tick is 0.0005: 0.0052 / 0.0005 =
// 10.4, rounded to 10, gives 0.005. Spreads accept negative prices, so a lone "-" is unfinished
// rather than refused. Empty and unfinished texts are left as they are.
test.each<[string, PriceType, string, Field]>([
  [PERPETUAL, 'limit', '100.3', holds('100.5', 100.5)],
  [PERPETUAL, 'limit', '', nothing],
  [OPTION, 'limit', '0.0043', holds('0.0043', 0.0043)],
  [OPTION, 'limit', '0.0052', holds('0.005', 0.005)],
  [OPTION, 'implv', '55.35', holds('55.4', 55.4)],
  [OPTION, 'usd', '1234.567', holds('1,234.57', 1234.57)],
  [SPREAD, 'limit', '-2.6', holds('-2.5', -2.5)],
  [SPREAD, 'limit', '-', holds('-', Number.NaN)],
  [SPREAD, 'limit', '', nothing],
  [SPREAD, 'offset', '0', holds('0.5', 0.5)],
  [STRADDLE, 'limit', '0', holds('0.0002', 0.0002)],
])('leaving a field rounds to the tick: %s, %s price, %j', (name, type, entry, expected) => {
  const field = open(name, 1, type);
  field.enter(entry);
  field.leave();
  expect(field.now()).toEqual(expected);
});

test('a price from outside replaces a text that is being edited', () => {
  const field = open(PERPETUAL, 100, 'limit');
  field.enter('100.');
  field.pressPrice(50_000.5);
  expect(field.now()).toEqual(holds('50,000.5', 50_000.5));
  // The emptied field makes the order NaN. The 7 from outside must replace that empty text too,
  // and the blur must not bring it back.
  field.enter('');
  field.fill(7);
  field.leave();
  expect(field.now()).toEqual(holds('7', 7));
});

// The trigger field doesn't subscribe to presses in the order book, so the order keeps its 100.
test('a press on a price in the order book does not change a trigger price', () => {
  const field = open(PERPETUAL, 100, 'trigger');
  field.pressPrice(50);
  expect(field.now().order).toBe(100);
});

test('a price in another unit is rounded to the tick of that unit, but never to 0', () => {
  const field = open(OPTION, 0.00004, 'limit');
  // No entry or blur has happened yet: the field rounds its price when it mounts and whenever the
  // type changes. The nearest multiple of 0.0001 to 0.00004 would be 0, so the smallest tick is
  // taken instead.
  expect(field.now().order).toBe(0.0001);
  field.changeType('implv', 55.55);
  expect(field.now()).toEqual(holds('55.6', 55.6));
  field.changeType('usd', 10.239);
  expect(field.now()).toEqual(holds('10.24', 10.24));
  field.changeType('limit', 0.00432);
  expect(field.now()).toEqual(holds('0.0043', 0.0043));
});

// Typing leaves the amount alone, and only the blur rounds it. With a smallest amount of 10, 15
// goes up to 20, while 3 becomes 10 and not 0.
test('on blur, an amount becomes a multiple of the smallest one, and an empty field stays empty', () => {
  const field = open(PERPETUAL, 10);
  field.enter('15');
  expect(field.now()).toEqual(holds('15', 15));
  field.leave();
  expect(field.now()).toEqual(holds('20', 20));
  field.enter('3');
  field.leave();
  expect(field.now()).toEqual(holds('10', 10));
  field.enter('');
  field.leave();
  expect(field.now()).toEqual(nothing);
  expect(field.text()).toContain('≈ - BTC');
});

// The mark price in `Form` is 50,000, so 1000 USD is 0.02 BTC. Typing 0.0153 is worth 765 USD,
// which is ordered as 770, a multiple of 10. The typed text stays until the blur and then shows
// what is really ordered: 770 / 50,000 = 0.0154. An amount pressed in the order book is in USD, so
// 50 shows as 0.001.
test('a field in the other currency orders what the line above it says', () => {
  const field = open(PERPETUAL, 1000);
  expect(field.text()).toContain('≈ 0.02 BTC');
  field.reverse();
  expect(field.now()).toEqual(holds('0.02', 1000));
  field.enter('0.0153');
  expect(field.now()).toEqual(holds('0.0153', 770));
  expect(field.text()).toContain('770.00 USD');
  field.leave();
  expect(field.now()).toEqual(holds('0.0154', 770));
  field.pressAmount(50);
  expect(field.now()).toEqual(holds('0.001', 50));
  field.enter('');
  expect(field.now()).toEqual(nothing);
});

// At 50,000 per coin, 2 USD is 0.00004 BTC, and 0.0002 BTC is 10 dollars. Both coin amounts would
// vanish with too few decimals.
test('small amounts never show as 0, in dollars or in coins', () => {
  expect(open(PERPETUAL, 2).text()).toContain('≈ 0.00004 BTC');
  cleanup();
  const field = open(LINEAR, 0.0002);
  field.reverse();
  expect(field.now()).toEqual(holds('10', 0.0002));
  expect(field.text()).toContain('0.0002 BTC');
});

// The amount is counted in contracts of 10 SOL. The smallest trade of 10 SOL is thus one contract,
// and 2.4 becomes 2.
test('contracts have no other currency', () => {
  const field = open(LINEAR_OPTION, 3);
  expect(field.text()).toContain('(1 = 10 SOL)');
  expect(field.text()).toContain('Contracts');
  expect(screen.queryByTestId('orderForm.amount.currency')).toBeNull();
  field.enter('2.4');
  field.leave();
  expect(field.now()).toEqual(holds('2', 2));
});
