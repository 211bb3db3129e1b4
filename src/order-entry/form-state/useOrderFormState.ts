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
  /** ms between the tickers that the form takes */
  updateInterval?: number;
};

type OrderForm<State> = {
  reducer: Reducer<State>;
  actions: { setTickerData: (ticker: TickerRecord) => UnknownAction };
};

/** The fields of an order form, with the latest ticker of its instrument. */
export function useOrderFormState<State extends { tickerData: TickerRecord | null }>(
  { reducer, actions: { setTickerData } }: OrderForm<State>,
  getInitialState: () => State,
  { instrument, updateInterval }: OrderFormOptions,
) {
  const [orderFormState, dispatch] = useReducer(reducer, undefined, getInitialState);

  // The form keeps the last one: without a connection there is none
  const ticker = useTicker(instrument, { updateInterval });
  // Forms take in figures while they render: after an effect all their fields would render once more
  if (ticker && ticker !== orderFormState.tickerData) dispatch(setTickerData(ticker));

  return { orderFormState, dispatch, record: useInstrumentObj(instrument) };
}
