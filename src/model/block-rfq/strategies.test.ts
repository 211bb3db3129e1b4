/*
 * Checks that a strategy's config, its name and its legs agree in both directions. Legs are built
 * from each config's tokens, recognised again by `getStrategyName`, and mapped back to the name in
 * the picker. Hand-written structures and combo ids then cover what the configs can't generate,
 * and the last tests pin which strategies are disabled per currency and which have separate leg
 * amounts.
 */
import type { Direction } from '../../api-client/types/instruments.ts';
import { getBlockRfqStrategyConfig, getStrategyRulesPerLeg, strategyHasTotalAmount } from './strategyConfigs.ts';
import {
  blockRfqStrategyNames,
  getStrategySelectorOptions,
  mapStrategyNameToBlockRfqStrategyName,
} from './strategyNames.ts';
import { getBlockRfqStrategyName, getStrategyName, getStrategyNameFromComboId } from './strategyOfStructure.ts';

/**
 * Indexed by token number, so "e2" gives 28MAR25. Both lists must ascend, because recognition
 * numbers strikes from the lowest up.
 */
const EXPIRIES = ['', '27DEC24', '28MAR25'];
const STRIKES = ['', '0d5', '1', '1d5', '20'];

/** Parses legs written like "+2 BTC-PERPETUAL". */
const structure = (legs: string) =>
  (legs ? legs.split(', ') : []).map((leg) => ({
    direction: (leg.startsWith('-') ? 'sell' : 'buy') as Direction,
    amount: Number(leg.slice(1).split(' ')[0]),
    instrument_name: leg.split(' ')[1] ?? '',
  }));

const turned = (legs: ReturnType<typeof structure>) =>
  legs.map((leg) => ({ ...leg, direction: (leg.direction === 'buy' ? 'sell' : 'buy') as Direction }));

/**
 * The generated legs all share one coin, so they could never form a cross currency spread.
 */
const offered = blockRfqStrategyNames
  .filter((name) => name !== 'Cross Currency Spread')
  .flatMap((name) => [[name, 'Call'] as const, [name, 'Put'] as const]);

test.each(offered)('%s (%s) is recognised by its legs, also reversed and in any order', (name, type) => {
  const config = getBlockRfqStrategyConfig(name, type);
  // Without a config there are no legs, so the name maps to "Custom" and the test fails instead of
  // passing unnoticed.
  const { types, amountCoef } = config?.instrumentsConfig ?? { amountCoef: [] };
  const rules = getStrategyRulesPerLeg(config?.instrumentsConfig ?? { main: [] });
  // Coefficients 1 and -2 become 0.25 bought and 0.5 sold, so recognition must divide out the
  // common unit.
  const legs = amountCoef.map((coefficient, index) => {
    const { expiry, strike } = rules[index] ?? { expiry: 0, strike: 0 };
    const option = types ? `-${STRIKES[strike]}-${types[index]}` : '';
    return {
      instrument_name: `XRP_USDC-${EXPIRIES[expiry]}${option}`,
      direction: (coefficient > 0 ? 'buy' : 'sell') as Direction,
      amount: Math.abs(coefficient) * 0.25,
    };
  });
  // Reversing the order of legs with equal strikes can swap their expiry tokens; the key stored
  // with opposite signs still matches then.
  for (const same of [legs, turned(legs), legs.toReversed()]) {
    expect(mapStrategyNameToBlockRfqStrategyName(getStrategyName(same))).toBe(name);
  }
  // The mapping above drops "Call" and "Put", so only this line notices a mixed-up option type.
  if (config?.putOrCall) expect(getStrategyName(legs)).toContain(type);
});

// Amounts 2 and 4 reduce to 1x2, which has a row, while 1x5 has none. BTC_USDC-PERPETUAL lacks the
// text "BTC-", so that pair counts as a plain future spread.
test.each([
  ['+2 BTC-27DEC24-100-C, -4 BTC-27DEC24-120-C', 'Call Ratio Spread'],
  ['+1 BTC-27DEC24-100-C, -5 BTC-27DEC24-120-C', 'Custom combo'],
  ['-1 BTC-27DEC24-9-C, +1 BTC-28MAR25-9-C, -1 BTC-27DEC24-9-P, +1 BTC-28MAR25-9-P', 'Straddle Calendar'],
  ['+3 BTC-27DEC24-100-C, -50 BTC-PERPETUAL', 'Call Option'],
  ['-1 BTC-PERPETUAL', 'Future'],
  ['-1 BTC-PERPETUAL, +1 BTC-27DEC24', 'Future Spread'],
  ['+1 BTC-PERPETUAL, +1 BTC-27DEC24', 'Custom combo'],
  ['-1 BTC-PERPETUAL, +1 ETH-PERPETUAL', 'Cross Currency Spread'],
  ['-1 BTC_USDC-PERPETUAL, +1 ETH_USDC-PERPETUAL', 'Future Spread'],
  ['+1 BTC_USDC', 'Spot'],
  ['+1 BTC_USDC, -1 BTC-PERPETUAL', 'Custom combo'],
  ['', undefined],
])('%s: %s', (legs, name) => {
  expect(getStrategyName(structure(legs))).toBe(name);
});

test.each([
  ['BTC-CS-27DEC24-60000_70000', 'Call Spread', 'Option Spread'],
  ['BTC-PSR13-27DEC24-60000_70000', 'Put Ratio Spread 1x3', 'Ratio Spread 1x3'],
  ['BTC-CBUT111-27DEC24-1_2_3', 'Skinny Call Butterfly', 'Skinny Butterfly'],
  ['BTC-FS-27DEC24_PERP', 'Future Spread', 'Future Spread'],
  ['BTC-PERPETUAL', 'Future', 'Single Leg'],
  ['ETH-27DEC24-3000-P', 'Put Option', 'Single Leg'],
  ['BTC_USDC', 'Spot', 'Custom'],
  ['BTC-NEW-27DEC24-1', 'Custom', 'Custom'],
  ['', 'Custom', 'Custom'],
])('%s is a %s, offered as %s', (comboId, name, selectable) => {
  expect(getStrategyNameFromComboId(comboId)).toBe(name);
  expect(getBlockRfqStrategyName({ comboId, legs: [] })).toBe(name);
  expect(mapStrategyNameToBlockRfqStrategyName(name)).toBe(selectable);
});

test('strategies that a currency does not support are disabled', () => {
  const disabledIn = (currency: string) =>
    getStrategySelectorOptions(currency).flatMap(({ value, disabled }) => (disabled ? value : []));
  expect(disabledIn('BTC')).toEqual(['Cross Currency Spread']);
  expect(disabledIn('USDC')).toEqual(['Future Spread', 'Cross Currency Spread']);
  // Relies on "Single Leg" being first in the list.
  expect(disabledIn('USDT')).toEqual(blockRfqStrategyNames.slice(1));
});

test('only some strategies have legs with their own amounts', () => {
  // "Custom" isn't in the list and has no config, so `strategyHasTotalAmount` must exclude it by
  // name.
  const names = [...blockRfqStrategyNames, 'Custom'].filter((name) => !strategyHasTotalAmount(name));
  expect(names).toEqual(['Single Leg', 'Cross Currency Spread', 'Custom']);
});
