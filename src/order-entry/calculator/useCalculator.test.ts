import { act, renderHook } from '@testing-library/react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { useCalculator } from './useCalculator';

const INVERSE = 'BTC-PERPETUAL';
const LINEAR = 'BTC_USDC-PERPETUAL';

InstrumentsMap.setInstruments({
  [INVERSE]: { instrument_name: INVERSE, min_trade_amount: 10, tick_size: 0.5 } as InstrumentRecord,
  [LINEAR]: { instrument_name: LINEAR, min_trade_amount: 0.0001, tick_size: 0.5 } as InstrumentRecord,
});

type Order = Parameters<typeof useCalculator>[0];
type Calculator = ReturnType<typeof useCalculator>;

/** The calculator after these entries. An empty entry blurs the size field. */
function calculate(order: Partial<Order>, ...entries: (Parameters<Calculator['onChangeInput']> | [])[]): Calculator {
  const props = { instrumentName: INVERSE, orderAmount: 1000, orderPrice: 50000, markPrice: 49000 };
  const { result } = renderHook(() => useCalculator({ ...props, direction: 'buy', ...order }));
  for (const [field, text] of entries) {
    act(() =>
      field && text !== undefined ? result.current.onChangeInput(field, text) : result.current.onBlurAmount(),
    );
  }
  return result.current;
}

const linear = { instrumentName: LINEAR, orderAmount: 0.1 };

test.each<[string, Calculator, Partial<Calculator>]>([
  ['the order', calculate({}), { sizeUSD: '1000', sizeCrypto: '0.02', exitPrice: '50000', pnl: 0, isFormValid: true }],
  ['a linear order', calculate(linear), { sizeUSD: '5000', sizeCrypto: '0.1' }],
  ['an order without a price', calculate({ orderPrice: null }), { entryPrice: '49000' }],
  ['an unfinished order', calculate({ orderAmount: Number.NaN }), { sizeUSD: '0', isFormValid: false }],
  ['a long', calculate({}, ['exitPrice', '55000']), { pnl: 100, profitLoss: 100 / 55000 }],
  ['a short', calculate({ direction: 'sell' }, ['exitPrice', '55000']), { pnl: -100 }],
  ['a linear long', calculate(linear, ['exitPrice', '55000']), { pnl: 500 }],
  ['the other size', calculate({}, ['sizeCrypto', '0.04']), { sizeUSD: '2000', sizeCrypto: '0.04' }],
  ['another entry price', calculate(linear, ['entryPrice', '25000']), { sizeUSD: '5000', sizeCrypto: '0.2' }],
  ['a size between two steps', calculate({}, ['sizeUSD', '1234'], []), { sizeUSD: '1230', sizeCrypto: '0.0246' }],
  ['an emptied size', calculate({}, ['sizeUSD', ''], []), { sizeUSD: '10' }],
  ['a price that is being typed', calculate({}, ['exitPrice', '']), { exitPrice: '', isFormValid: false }],
])('the calculator takes %s', (_, calculator, expected) => {
  expect(calculator).toMatchObject(expected);
});
