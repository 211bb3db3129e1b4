import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import type {
  BlockRfqBuilderLeg,
  BlockRfqHedgeLeg,
  BlockRfqHedgeMode,
  BlockRfqInitialStrategy,
  BlockRfqValidLeg,
} from '../../model/block-rfq/builderRecords';
import { constructInstrumentName } from '../../model/block-rfq/instrumentNames';
import type { BlockRfqInstrumentTree } from '../../model/block-rfq/instrumentTree';
import { type BlockRfqStrategyConfig, getBlockRfqStrategyConfig } from '../../model/block-rfq/strategyConfigs';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import type { BlockRfqProductOption } from '../../store/selectors/blockRfqInstrumentSelectors';
import { getHedgeLeg, getMainStructureLegs } from './initialStrategy';

/** The RFQ under construction. Each change is a function that takes a state and gives the next. */
export type BuilderState = {
  /** Of the RFQ. */
  currency: string;
  selectedStrategy: string;
  /** Which variant of a strategy is built. */
  optionType: 'call' | 'put';
  /** At least one. */
  legs: BlockRfqBuilderLeg[];
  totalAmount?: number;
  isDiscloseIdentity: boolean;
  hedgeLeg?: BlockRfqHedgeLeg;
  hedgeMode: BlockRfqHedgeMode;
};

/** What the legs can be made of. */
export type BuilderMarket = {
  instruments: BlockRfqInstrumentTree;
  /** By the currency of the RFQ. */
  productOptions: Record<string, BlockRfqProductOption[] | undefined>;
};

function createDefaultLeg(currency: string, { productOptions }: BuilderMarket): BlockRfqBuilderLeg {
  const { productType, baseCurrency } = productOptions[currency]?.[0] ?? { productType: 'options' };
  return {
    id: shortUniqueID(),
    currency,
    productType,
    baseCurrency,
    direction: 'buy',
    optionType: productType === 'options' ? 'call' : undefined,
  };
}

export function createBuilderState(
  currency: string,
  initial: BlockRfqInitialStrategy | null | undefined,
  market: BuilderMarket,
): BuilderState {
  const legs = getMainStructureLegs(initial?.legs ?? []);
  const selectedStrategy = initial?.strategy ?? 'Custom';
  const isOfPuts = selectedStrategy !== 'Custom' && legs.length > 0 && legs.every((leg) => leg.optionType === 'put');
  return {
    currency,
    selectedStrategy,
    optionType: isOfPuts ? 'put' : 'call',
    legs: legs.length > 0 ? legs : [createDefaultLeg(currency, market)],
    totalAmount: initial?.amount,
    isDiscloseIdentity: initial?.isDisclosed ?? false,
    hedgeLeg: getHedgeLeg(initial ?? undefined),
    hedgeMode: initial?.hedgeMode ?? 'auto',
  };
}

/** None for a custom structure. */
export const getStrategyConfig = ({
  selectedStrategy,
  optionType,
}: Pick<BuilderState, 'selectedStrategy' | 'optionType'>): BlockRfqStrategyConfig | undefined =>
  selectedStrategy === 'Custom'
    ? undefined
    : getBlockRfqStrategyConfig(selectedStrategy, optionType === 'call' ? 'Call' : 'Put');

/** Whether the legs' amounts are coefficients of one total amount. */
export function isInRatioMode(state: Pick<BuilderState, 'selectedStrategy' | 'optionType' | 'legs'>): boolean {
  const config = getStrategyConfig(state);
  return !!config && !config.editableAmount && state.legs[0]?.productType !== 'spot';
}

export function getLegName(leg: BlockRfqBuilderLeg): string {
  const { strike, optionType, ...rest } = leg;
  const choices = leg.productType === 'options' ? { strike, optionType } : {};
  return constructInstrumentName({ ...rest, ...choices, quoteCurrency: leg.currency });
}

/** The legs that name an instrument that trades, as the RFQ carries them. */
export function getValidLegs(
  state: Pick<BuilderState, 'selectedStrategy' | 'optionType' | 'legs' | 'totalAmount'>,
): BlockRfqValidLeg[] {
  const factor = isInRatioMode(state) ? (state.totalAmount ?? 0) : 1;
  return state.legs.flatMap((leg) => {
    const instrument_name = getLegName(leg);
    if (!ZolvantTypes.isActiveInstrument(instrument_name)) return [];
    const amount = Math.abs(floatMultiply(leg.amount, factor));
    return [{ instrument_name, direction: leg.direction, amount, price: leg.price ?? 0 }];
  });
}
