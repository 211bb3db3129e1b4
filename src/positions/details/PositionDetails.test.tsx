import { render } from '@testing-library/react';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { instrument, position as record } from '../../store/testing/records';
import { PositionFigures } from '../cards/PositionFigures';
import { composePositions } from '../model/composePositions';
import { PositionDetails } from './PositionDetails';

const instruments = {
  'BTC-PERPETUAL': instrument('BTC-PERPETUAL', { min_trade_amount: 10, tick_size: 0.5 }),
  'BTC_USDC-PERPETUAL': instrument('BTC_USDC-PERPETUAL', { min_trade_amount: 0.001, tick_size: 0.5 }),
  'BTC-25JUN27-100000-C': instrument('BTC-25JUN27-100000-C', { min_trade_amount: 0.1, tick_size: 0.0001 }),
  'SOL_USDC-25JUN27-200-C': instrument('SOL_USDC-25JUN27-200-C', {
    min_trade_amount: 1,
    tick_size: 0.1,
    contract_size: 10,
  }),
};
type Name = keyof typeof instruments;

/** The rendered text, with a coin's code instead of its sign. */
function readTexts(Component: typeof PositionDetails, name: Name, figures: object): string {
  InstrumentsMap.setInstruments(instruments);
  const parts = ZolvantTypes.splitInstrument(name);
  const [position] = composePositions({
    positions: [{ ...record(name, 0), kind: instruments[name].kind, ...figures }],
    tickersData: {},
    expirationTicksData: {},
    instruments,
    estimatedLiquidationRatioMap: { btc_usd: 0.5 },
  });
  if (!parts || !position) throw new Error(`${name} is no position`);
  const { container } = render(<Component position={position} parts={parts} />);
  for (const sign of container.querySelectorAll('[role=img]')) sign.textContent = sign.getAttribute('aria-label');
  return container.textContent ?? '';
}

test.each<[Name, object, card: string[], details: string[]]>([
  [
    'BTC-PERPETUAL',
    { size: -1000, average_price: 50_000, mark_price: 40_000, direction: 'sell' },
    ['BTC-PERPETUAL$ -1,000', 'Mark Price / Liq. Price:$40,000.0 / $20,000.0', 'PNL:BTC 0.0050'],
    ['Amount / Value:$ -1,000/BTC -0.0250', 'Avg. Price:$50,000.0', 'Side:Sell'],
  ],
  [
    'BTC_USDC-PERPETUAL',
    { size: 5000, size_currency: 0.1, average_price: 40_000, mark_price: 40_000, direction: 'buy' },
    ['BTC_USDC-PERPETUALBTC 0.100', 'Liq. Price:USDC 40,000.0 / -', 'PNL:-'],
    ['Amount / Value:BTC 0.100/USDC 4,000.0'],
  ],
  [
    'BTC-25JUN27-100000-C',
    { size: 0.5, average_price: 0.05, mark_price: 0.04, delta: 0.25, vega: 10, direction: 'buy' },
    ['100000-C0.5', 'Mark Price:BTC 0.0400', 'Delta / Vega / Theta:0.25 / 10.00 / -', 'PNL:BTC -0.0050'],
    ['Amount:0.5Avg. Price', 'ROI:-20.0%', 'Net Delta / Delta:0.23 / 0.25', 'Gamma:0'],
  ],
  [
    'SOL_USDC-25JUN27-200-C',
    { size: -20, average_price: 5, mark_price: 4, direction: 'sell' },
    ['200-C-2', 'PNL:USDC 20.00'],
    ['Contracts:-2Base Amount:SOL -20Value:USDC -80.0', 'ROI:20.0%'],
  ],
])('%s shows its size, value and result in their own units', (name, figures, card, details) => {
  const onCard = readTexts(PositionFigures, name, figures);
  for (const text of card) expect(onCard).toContain(text);
  const inDetails = readTexts(PositionDetails, name, figures);
  for (const text of details) expect(inDetails).toContain(text);
});
