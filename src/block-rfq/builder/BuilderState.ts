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

/** The RFQ that is being built. Each change is a pure function that returns the next state. */
export type BuilderState = {
  /** The RFQ's own currency; each leg has one, too. */
  currency: string;
  selectedStrategy: string;
  /** Selects the variant of strategies that exist with calls and with puts. */
  optionType: 'call' | 'put';
  /** At least one. */
  legs: BlockRfqBuilderLeg[];
  totalAmount?: number;
  isDiscloseIdentity: boolean;
  hedgeLeg?: BlockRfqHedgeLeg;
  hedgeMode: BlockRfqHedgeMode;
};

/** The instruments and products that legs can be built from. */
export type BuilderMarket = {
  instruments: BlockRfqInstrumentTree;
  /** Keyed by the RFQ's currency. */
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

/** Undefined for a custom structure. */
export const getStrategyConfig = ({
  selectedStrategy,
  optionType,
}: Pick<BuilderState, 'selectedStrategy' | 'optionType'>): BlockRfqStrategyConfig | undefined =>
  selectedStrategy === 'Custom'
    ? undefined
    : getBlockRfqStrategyConfig(selectedStrategy, optionType === 'call' ? 'Call' : 'Put');

/** Whether the legs' amounts are ratios that one total amount multiplies. */
export function isInRatioMode(state: Pick<BuilderState, 'selectedStrategy' | 'optionType' | 'legs'>): boolean {
  const config = getStrategyConfig(state);
  return !!config && !config.editableAmount && state.legs[0]?.productType !== 'spot';
}

export function getLegName(leg: BlockRfqBuilderLeg): string {
  const { strike, optionType, ...rest } = leg;
  const choices = leg.productType === 'options' ? { strike, optionType } : {};
  return constructInstrumentName({ ...rest, ...choices, quoteCurrency: leg.currency });
}

/** The legs that make up an active instrument, in the form in which the RFQ is sent. */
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
