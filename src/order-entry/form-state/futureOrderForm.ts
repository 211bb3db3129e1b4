import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderTrigger, OrderType, TimeInForce } from '../../api-client/types/orders';
import { isMarketOrder, isTrailingOrder, isTriggerOrder } from '../../store/user/orderRules';

/** Null will be filled from the ticker. NaN is an empty or unfinished text, which only the user can complete. */
type Figure = number | null;

export type FutureOrderFormState = {
  orderType: OrderType;
  /** Of the form's instrument or, right after a change, of the previous one */
  tickerData: TickerRecord | null;
  orderAmount: Figure;
  orderPrice: Figure;
  orderTriggerPrice: Figure;
  /** The distance at which a trailing order follows the price */
  orderTriggerOffset: Figure;
  orderTrigger: OrderTrigger;
  orderTimeInForce: TimeInForce;
  /** For trigger orders, which have their own flag */
  reduceOnlyTrigger: boolean;
  reduceOnly?: boolean;
  postOnly?: boolean;
  iceberg?: boolean;
  /** The part of an iceberg order that the order book shows */
  displayAmount: Figure;
};

const initialState: FutureOrderFormState = {
  orderType: 'limit',
  tickerData: null,
  orderAmount: null,
  orderPrice: null,
  orderTriggerPrice: null,
  orderTriggerOffset: null,
  orderTrigger: 'mark_price',
  orderTimeInForce: 'good_til_cancelled',
  reduceOnlyTrigger: true,
  displayAmount: null,
};

/** The fields of the order form for futures, spreads and spot pairs. */
export const futureOrderForm = createSlice({
  name: 'futureOrderForm',
  initialState,
  reducers: {
    /** Keeps the ticker until the next one arrives. */
    resetOrderFormState: (state, { payload }: PayloadAction<Partial<FutureOrderFormState> | undefined>) => ({
      ...initialState,
      tickerData: state.tickerData,
      ...payload,
    }),
    /** Clears the fields that the new type doesn't have. */
    setOrderType(state, { payload: type }: PayloadAction<OrderType>) {
      const isTrailing = isTrailingOrder(type);
      if (isMarketOrder(type) || isTrailing) state.orderPrice = null;
      if (!isTriggerOrder(type) || isTrailing) state.orderTriggerPrice = null;
      if (!isTrailing) state.orderTriggerOffset = null;
      if (!type.includes('limit')) state.iceberg = undefined;
      state.orderType = type;
    },
    setTickerData(state, { payload }: PayloadAction<TickerRecord>) {
      state.tickerData = payload;
    },
    setOrderAmount(state, { payload }: PayloadAction<Figure>) {
      state.orderAmount = payload;
    },
    setDisplayAmount(state, { payload }: PayloadAction<Figure>) {
      state.displayAmount = payload;
    },
    setOrderPrice(state, { payload }: PayloadAction<Figure>) {
      state.orderPrice = payload;
    },
    setTrigger(state, { payload }: PayloadAction<OrderTrigger>) {
      state.orderTrigger = payload;
    },
    setOrderTriggerPrice(state, { payload }: PayloadAction<Figure>) {
      state.orderTriggerPrice = payload;
    },
    setOrderTriggerOffset(state, { payload }: PayloadAction<Figure>) {
      state.orderTriggerOffset = payload;
    },
    /** An order that may not rest in the book can neither be post-only nor an iceberg. */
    setOrderTimeInForce(state, { payload }: PayloadAction<TimeInForce>) {
      if (payload === 'fill_or_kill' || payload === 'immediate_or_cancel') {
        state.postOnly = undefined;
        state.iceberg = undefined;
      }
      state.orderTimeInForce = payload;
    },
    setReduceOnly(state, { payload }: PayloadAction<boolean>) {
      state.reduceOnly = payload;
    },
    setReduceOnlyTrigger(state, { payload }: PayloadAction<boolean>) {
      state.reduceOnlyTrigger = payload;
    },
    setPostOnly(state, { payload }: PayloadAction<boolean>) {
      state.postOnly = payload;
    },
    setIceberg(state, { payload }: PayloadAction<boolean>) {
      state.iceberg = payload;
    },
  },
});
