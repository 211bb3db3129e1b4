import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { TimeInForce } from '../../api-client/types/orders';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts } from '../../model/numbers/contracts';
import { convertOptionPrice } from './convertOptionPrice';
import { getAdvanced, type OptionOrderType } from './OptionOrderType';
import { getStartingPrice } from './startingFigures';

/** Null will be filled from the ticker. NaN is an empty or unfinished text, which only the user can complete. */
type Figure = number | null;

export type OptionsOrderFormState = {
  orderType: OptionOrderType;
  tickerData: TickerRecord | null;
  orderContracts: Figure;
  /** In the unit of the order type */
  orderPrice: Figure;
  orderTimeInForce: TimeInForce;
  reduceOnly?: boolean;
  postOnly?: boolean;
};

type Filling = {
  instrument: ExtendedInstrumentRecord | null;
  /** In the option's own unit */
  initialPrice?: number | null;
  initialAmount?: number | null;
};

type TypeChange = { orderType: OptionOrderType; instrument: ExtendedInstrumentRecord | null };

const initialState: OptionsOrderFormState = {
  orderType: 'limit',
  tickerData: null,
  orderContracts: null,
  orderPrice: null,
  orderTimeInForce: 'good_til_cancelled',
  reduceOnly: false,
  postOnly: false,
};

/** The fields of the order form for options and option combos. */
export const optionsOrderForm = createSlice({
  name: 'optionsOrderForm',
  initialState,
  reducers: {
    /** Converts the price to the unit of the new type. */
    setOrderType(state, { payload: { orderType, instrument } }: PayloadAction<TypeChange>) {
      if (orderType === state.orderType) return;
      state.orderPrice = convertOptionPrice(state, orderType, instrument);
      state.orderType = orderType;
      if (getAdvanced(orderType)) state.postOnly = undefined;
    },
    setTickerData(state, { payload }: PayloadAction<TickerRecord>) {
      state.tickerData = payload;
    },
    /** Fills the empty fields from the ticker, the price in the unit of the current order type. */
    fill(state, { payload: { instrument, initialPrice, initialAmount } }: PayloadAction<Filling>) {
      const { tickerData, orderType } = state;
      if (!instrument || tickerData?.instrument_name !== instrument.instrument_name) return;
      if (state.orderPrice === null && orderType !== 'market_limit') {
        const orderPrice = getStartingPrice(instrument, tickerData, initialPrice);
        state.orderPrice =
          orderType === 'limit'
            ? orderPrice
            : convertOptionPrice({ tickerData, orderType: 'limit', orderPrice }, orderType, instrument);
      }
      const amount = initialAmount || instrument.min_trade_amount;
      if (amount) state.orderContracts ??= getAmountInContracts(instrument.instrument_name, amount);
    },
    setOrderContracts(state, { payload }: PayloadAction<Figure>) {
      state.orderContracts = payload;
    },
    setOrderPrice(state, { payload }: PayloadAction<Figure>) {
      state.orderPrice = payload;
    },
    /** An order that may not rest in the book can't be post-only. */
    setOrderTimeInForce(state, { payload }: PayloadAction<TimeInForce>) {
      if (payload === 'fill_or_kill' || payload === 'immediate_or_cancel') state.postOnly = undefined;
      state.orderTimeInForce = payload;
    },
    setReduceOnly(state, { payload }: PayloadAction<boolean>) {
      state.reduceOnly = payload;
    },
    setPostOnly(state, { payload }: PayloadAction<boolean>) {
      state.postOnly = payload;
    },
  },
});
