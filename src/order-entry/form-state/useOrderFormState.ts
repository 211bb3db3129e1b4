import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useReducer } from 'react';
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
export function useOrderFormState<State>(
  { reducer, actions: { setTickerData } }: OrderForm<State>,
  getInitialState: () => State,
  { instrument, updateInterval }: OrderFormOptions,
) {
  const [orderFormState, dispatch] = useReducer(reducer, undefined, getInitialState);

  // The form keeps the last one: without a connection there is none
  const ticker = useTicker(instrument, { updateInterval });
  useEffect(() => {
    if (ticker) dispatch(setTickerData(ticker));
  }, [ticker, setTickerData]);

  return { orderFormState, dispatch, record: useInstrumentObj(instrument) };
}
