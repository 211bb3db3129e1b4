import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';

export type BlockRfqProductType = 'options' | 'futures' | 'spot';

/** A leg while the user edits it. */
export type BlockRfqBuilderLeg = {
  id: string;
  productType: BlockRfqProductType;
  /** Currency of the RFQ. */
  currency: string;
  /** Only for spot pairs and instruments that settle in a stablecoin. */
  baseCurrency?: string;
  /** A code such as 27DEC24, or "PERPETUAL". */
  expiry?: string;
  strike?: number;
  /** Ignored unless the leg is an option. */
  optionType?: 'call' | 'put';
  direction: Direction;
  /** The strategy's signed coefficient if the structure has a total amount, otherwise the leg's own amount. */
  amount?: number;
  /** Copied from an earlier RFQ. */
  price?: number;
};

/** A complete leg, as it is sent. */
export type BlockRfqValidLeg = {
  instrument_name: string;
  direction: Direction;
  /** Not negative; 0 for none. */
  amount: number;
  /** 0 for none. */
  price: number;
};

/** The future that hedges the structure's delta. */
export type BlockRfqHedgeLeg = {
  /** A coin (BTC) for an inverse future, base and quote (BTC-USDC) for a linear one. */
  currencyPair: string;
  direction: Direction;
  expiry?: string;
  amount?: number;
  price?: number;
};

/** "auto" follows the delta of the structure, "custom" is what the user entered. */
export type BlockRfqHedgeMode = 'auto' | 'custom';

/** The hedge with the choices that the create screen made it from. */
export type BlockRfqHedgeSpecification = BlockRfqHedge & { expiry: string; currencyPair: string };

type InitialLeg = { instrument: string; direction: Direction; amount?: number; price?: number };

/** Initial values of the create screen. */
export type BlockRfqInitialStrategy = {
  strategy: string;
  /** With signed coefficients as amounts, if the strategy has a total amount. */
  legs: InitialLeg[];
  hedgeLeg?: InitialLeg;
  /** The total amount. */
  amount?: number;
  isDisclosed?: boolean;
  hedgeMode?: BlockRfqHedgeMode;
};

/** An RFQ between the create screen and sending it, as the screens pass it on. */
export type BlockRfqToSend = {
  currency: string;
  legs: BlockRfqValidLeg[];
  hedge?: BlockRfqHedgeSpecification;
  /** The hedge to save in a draft, which keeps an automatic hedge even while there is no delta to hedge. */
  draftHedge?: BlockRfqHedgeSpecification;
  hedgeMode?: BlockRfqHedgeMode;
  strategy: string;
  /** The displayed name. */
  formattedStrategyName: string;
  /** Preselected makers; undefined if none were ever selected. */
  selectedMakers?: string[];
  isBasisTrade: boolean;
  isDiscloseIdentity: boolean;
  draftId?: string;
  /** Discount on the hedge's fee, such as "50%". */
  feeDiscount?: string;
};
