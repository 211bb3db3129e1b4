import { type ComboLegDefinition, combos } from '../combos/combos.ts';

export type BlockRfqStrategyConfig = {
  name: string;
  /** The code in combo names, in lower case. */
  code: string;
  /** Product type of all legs; undefined if each leg can have its own. */
  productType?: 'options' | 'futures';
  /** The user chooses whether the strategy is built with calls or with puts. */
  putOrCall?: boolean;
  /** Each leg has its own amount, instead of a coefficient of one total amount. */
  editableAmount?: boolean;
  buySellDisabled?: boolean;
  /** Only applies to currencies that are not stablecoins. */
  productTypeDisabled?: boolean;
  /** The put variant has its strikes in reverse order, so changing the option type reverses the legs' instruments. */
  shouldBeReversedOnOptionTypeChange?: boolean;
  instrumentsConfig: BlockRfqInstrumentsConfig;
};

/**
 * Describes the legs by tokens for their expiry ("e1", "e2") and strike ("x1" to "x4"). Legs with the same token share
 * the value. A higher number is a later expiry or a higher strike.
 */
export type BlockRfqInstrumentsConfig = {
  /** An expiry token and a strike token for each option, an expiry token for each future. */
  main: readonly string[];
  /** One per option leg. */
  types?: readonly ('C' | 'P')[];
  /** One per leg: positive if bought, negative if sold. */
  amountCoef: readonly number[];
  /** Strikes must differ, but can be in any order. */
  shouldHaveUniqueStrikes?: boolean;
};

export type OptionTypeWord = 'Call' | 'Put';

function toInstrumentsConfig(
  legs: readonly Pick<ComboLegDefinition, 'syntax' | 'value' | 'optionType'>[],
  shouldHaveUniqueStrikes = false,
): BlockRfqInstrumentsConfig {
  return {
    main: legs.flatMap(({ syntax }) => syntax.toLowerCase().split('-').slice(0, 2)),
    types: legs.map(({ optionType }) => optionType),
    amountCoef: legs.map(({ value }) => value),
    ...(shouldHaveUniqueStrikes && { shouldHaveUniqueStrikes }),
  };
}

const singleOption = (name: string, code: string, optionType: 'C' | 'P'): BlockRfqStrategyConfig => ({
  name,
  code,
  instrumentsConfig: toInstrumentsConfig([{ syntax: `E1-X1-${optionType}`, value: 1, optionType }]),
});

function ofCombo(name: string, code: string): BlockRfqStrategyConfig {
  const combo = combos.get(code.toUpperCase());
  if (!combo) throw new Error(`No combo ${code}`);
  return { name, code, instrumentsConfig: toInstrumentsConfig(combo.legs, combo.strikesConstraint === '!=') };
}

const rows: readonly BlockRfqStrategyConfig[] = [
  singleOption('Call Option', 'call', 'C'),
  singleOption('Put Option', 'put', 'P'),
  ofCombo('Call Spread', 'cs'),
  ofCombo('Call Ratio Spread', 'csr12'),
  ofCombo('Call Ratio Spread 1x3', 'csr13'),
  ofCombo('Call Ratio Spread 2x3', 'csr23'),
  ofCombo('Put Spread', 'ps'),
  ofCombo('Put Ratio Spread', 'psr12'),
  ofCombo('Put Ratio Spread 1x3', 'psr13'),
  ofCombo('Put Ratio Spread 2x3', 'psr23'),
  ofCombo('Straddle', 'strd'),
  ofCombo('Strangle', 'strg'),
  ofCombo('Strangle (ITM)', 'guts'),
  ofCombo('Call Calendar Spread', 'ccal'),
  ofCombo('Put Calendar Spread', 'pcal'),
  ofCombo('Risk Reversal', 'rr'),
  ofCombo('Risk Reversal (ITM)', 'rritm'),
  ofCombo('Conversion / Reversal', 'rev'),
  ofCombo('Call Diagonal Spread', 'cdiag'),
  ofCombo('Put Diagonal Spread', 'pdiag'),
  ofCombo('Call Butterfly', 'cbut'),
  ofCombo('Put Butterfly', 'pbut'),
  ofCombo('Skinny Call Butterfly', 'cbut111'),
  ofCombo('Skinny Put Butterfly', 'pbut111'),
  ofCombo('Iron Condor', 'icond'),
  ofCombo('Iron Butterfly', 'ibut'),
  ofCombo('Straddle Calendar', 'stdc'),
  ofCombo('Diagonal Straddle Calendar', 'dstdc'),
  ofCombo('Call Ladder', 'clad'),
  ofCombo('Put Ladder', 'plad'),
  ofCombo('Call Condor', 'ccond'),
  ofCombo('Put Condor', 'pcond'),
  ofCombo('Box', 'box'),
  ofCombo('Jelly Roll', 'jr'),
];

/** The option strategies by name. */
export const blockRfqStrategyConfigs: ReadonlyMap<string, BlockRfqStrategyConfig> = new Map(
  rows.map((config) => [config.name, config]),
);

const future: BlockRfqStrategyConfig = {
  name: 'Future',
  code: 'F',
  productType: 'futures',
  buySellDisabled: false,
  instrumentsConfig: { main: ['e1'], amountCoef: [1] },
};

const futureSpread: BlockRfqStrategyConfig = {
  name: 'Future Spread',
  code: 'FS',
  productType: 'futures',
  buySellDisabled: true,
  productTypeDisabled: true,
  instrumentsConfig: { main: ['e2', 'e1'], amountCoef: [1, -1] },
};

// The legs have different coins, so their expiries are independent and in no order
const crossCurrencySpread: BlockRfqStrategyConfig = {
  name: 'Cross Currency Spread',
  code: '',
  productType: 'futures',
  buySellDisabled: false,
  productTypeDisabled: true,
  editableAmount: true,
  instrumentsConfig: { main: ['e1', 'e2'], amountCoef: [1, -1] },
};

type Variant = { rowOf: (type: OptionTypeWord) => string; isMirrored?: boolean };

const typeFirst = (name: string, isMirrored = false): [string, Variant] => [
  name,
  { rowOf: (type) => `${type} ${name}`, isMirrored },
];

/** The strategies with a call and a put variant. */
const variants: ReadonlyMap<string, Variant> = new Map([
  ['Option Spread', { rowOf: (type) => `${type} Spread`, isMirrored: true }],
  typeFirst('Ratio Spread', true),
  typeFirst('Ratio Spread 1x3', true),
  typeFirst('Ratio Spread 2x3', true),
  typeFirst('Ladder', true),
  typeFirst('Diagonal Spread'),
  typeFirst('Calendar Spread'),
  typeFirst('Butterfly'),
  typeFirst('Condor'),
  ['Skinny Butterfly', { rowOf: (type) => `Skinny ${type} Butterfly` }],
]);

/** The config of a strategy. Option strategies need a `type`; "Custom" has no config. */
export function getBlockRfqStrategyConfig(strategy: string, type?: OptionTypeWord): BlockRfqStrategyConfig | undefined {
  if (strategy === 'Future Spread') return futureSpread;
  if (strategy === 'Cross Currency Spread') return crossCurrencySpread;
  if (!type) return strategy === 'Single Leg' ? future : undefined;

  const isSingleLeg = strategy === 'Single Leg';
  const variant = variants.get(strategy);
  const row = blockRfqStrategyConfigs.get(isSingleLeg ? `${type} Option` : (variant?.rowOf(type) ?? strategy));
  if (!row) return undefined;
  if (isSingleLeg) return { ...row, putOrCall: true, editableAmount: true, buySellDisabled: true };
  return {
    ...row,
    productType: 'options',
    productTypeDisabled: true,
    buySellDisabled: true,
    ...(variant && { putOrCall: true }),
    ...(variant?.isMirrored && { shouldBeReversedOnOptionTypeChange: true }),
  };
}

/** Whether the legs are ratios of one total amount, instead of having their own amounts. */
export const strategyHasTotalAmount = (strategy: string): boolean =>
  strategy !== 'Custom' && !getBlockRfqStrategyConfig(strategy, 'Call')?.editableAmount;

/** The numbers of each leg's expiry and strike tokens. Futures have strike 0. */
export function getStrategyRulesPerLeg({
  main,
}: Pick<BlockRfqInstrumentsConfig, 'main'>): { expiry: number; strike: number }[] {
  const numberOf = (token = '') => Number(token[1] ?? 0);
  if (main.every((token) => token.startsWith('e')))
    return main.map((token) => ({ expiry: numberOf(token), strike: 0 }));
  return main.flatMap((token, index) =>
    index % 2 === 0 ? [{ expiry: numberOf(token), strike: numberOf(main[index + 1]) }] : [],
  );
}
