import { type ComboLegDefinition, combos } from '../combos/combos.ts';

export type BlockRfqStrategyConfig = {
  name: string;
  /** As the names of combos have it, in lower case. */
  code: string;
  /** What every leg trades; absent where each leg is free. */
  productType?: 'options' | 'futures';
  /** All legs are calls or all are puts, as the user likes. */
  putOrCall?: boolean;
  /** Each leg has an amount of its own, instead of its coefficient times one total amount. */
  editableAmount?: boolean;
  buySellDisabled?: boolean;
  /** Holds for currencies that are no stable coins. */
  productTypeDisabled?: boolean;
  /** The puts list their strikes the other way round, so a change of type mirrors the legs' instruments. */
  shouldBeReversedOnOptionTypeChange?: boolean;
  instrumentsConfig: BlockRfqInstrumentsConfig;
};

/**
 * The legs by slots. Legs with the same token share that expiry ("e1", "e2") or strike ("x1" to "x4"), and a higher
 * number is a later expiry or a higher strike.
 */
export type BlockRfqInstrumentsConfig = {
  /** An expiry and a strike for each option leg, an expiry for each future. */
  main: readonly string[];
  /** One for each option leg. */
  types?: readonly ('C' | 'P')[];
  /** One for each leg: above 0 bought, below 0 sold. */
  amountCoef: readonly number[];
  /** Strikes differ, but in no given order. */
  shouldHaveUniqueStrikes?: boolean;
};

/** "Call" or "Put". */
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

// Its legs are of two coins, so the tokens tell the expiries apart but put them in no order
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

/** The strategies that come with calls and with puts. */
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

/** Without a type only the strategies of futures have one; "Custom" has none. */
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

/** Whether the legs are ratios of one total amount, instead of having amounts of their own. */
export const strategyHasTotalAmount = (strategy: string): boolean =>
  strategy !== 'Custom' && !getBlockRfqStrategyConfig(strategy, 'Call')?.editableAmount;

/** The numbers of each leg's slots; futures have the strike 0. */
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
