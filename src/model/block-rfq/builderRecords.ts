import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';

export type BlockRfqProductType = 'options' | 'futures' | 'spot';

/** A leg while the user edits it. */
export type BlockRfqBuilderLeg = {
  id: string;
  productType: BlockRfqProductType;
  /** The currency in which its RFQ is made. */
  currency: string;
  /** Of spot pairs and of what is settled in a stable coin. */
  baseCurrency?: string;
  /** A code such as 27DEC24, or "PERPETUAL". */
  expiry?: string;
  strike?: number;
  /** Says something for options only. */
  optionType?: 'call' | 'put';
  direction: Direction;
  /** The strategy's signed coefficient where the structure has one total amount, otherwise the leg's own amount. */
  amount?: number;
  /** Carried over from an earlier RFQ. */
  price?: number;
};

/** A leg as the RFQ carries it. */
export type BlockRfqValidLeg = {
  instrument_name: string;
  direction: Direction;
  /** Not negative; 0 for none. */
  amount: number;
  /** 0 for none. */
  price: number;
};

/** The future that covers the structure's delta. */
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

/** The hedge as the create screen hands it on, with what it was chosen by. */
export type BlockRfqHedgeSpecification = BlockRfqHedge & { expiry: string; currencyPair: string };

type InitialLeg = { instrument: string; direction: Direction; amount?: number; price?: number };

/** What the create screen opens with. */
export type BlockRfqInitialStrategy = {
  strategy: string;
  /** Their amounts are signed coefficients where the strategy has one total amount. */
  legs: InitialLeg[];
  hedgeLeg?: InitialLeg;
  /** The total amount. */
  amount?: number;
  isDisclosed?: boolean;
  hedgeMode?: BlockRfqHedgeMode;
};

/** The RFQ on its way from the create screen to the makers. */
export type BlockRfqToSend = {
  currency: string;
  legs: BlockRfqValidLeg[];
  hedge?: BlockRfqHedgeSpecification;
  /** As drafts keep it: an automatic hedge stays while it has nothing to cover. */
  draftHedge?: BlockRfqHedgeSpecification;
  hedgeMode?: BlockRfqHedgeMode;
  strategy: string;
  /** As it is shown. */
  formattedStrategyName: string;
  /** To start with; undefined where nothing has been chosen yet. */
  selectedMakers?: string[];
  isBasisTrade: boolean;
  isDiscloseIdentity: boolean;
  draftId?: string;
  /** How much of the hedge's fee is waived, such as "50%". */
  feeDiscount?: string;
};
