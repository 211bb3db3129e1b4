import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { useReducer } from 'react';
import type { TickerRecord } from '../../api-client/types/instruments';
import { useTicker } from '../../live/useTicker';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';

export type OrderFormOptions = {
  instrument: string;
  /** In the instrument's own unit */
  initialPrice?: number | null;
  initialAmount?: number | null;
  /** ms between ticker updates */
  updateInterval?: number;
};

type OrderForm<State> = {
  reducer: Reducer<State>;
  actions: { setTickerData: (ticker: TickerRecord) => UnknownAction };
};

/**
 * The fields of an order form, with the latest ticker of its instrument. Key the form by its instrument, as nothing
 * else resets its fields.
 */
export function useOrderFormState<State extends { tickerData: TickerRecord | null }>(
  { reducer, actions: { setTickerData } }: OrderForm<State>,
  getInitialState: () => State,
  { instrument, updateInterval }: OrderFormOptions,
) {
  const [orderFormState, dispatch] = useReducer(reducer, undefined, getInitialState);

  // The form keeps the last ticker: there is none while the connection is down
  const ticker = useTicker(instrument, { updateInterval });
  // Dispatched during the render, as an effect would render all fields a second time
  if (ticker && ticker !== orderFormState.tickerData) dispatch(setTickerData(ticker));

  return { orderFormState, dispatch, record: useInstrumentObj(instrument) };
}
