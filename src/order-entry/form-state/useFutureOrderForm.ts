import { bindActionCreators, type Dispatch } from '@reduxjs/toolkit';
import { useEffect, useMemo, useReducer } from 'react';
import { useTicker } from '../../live/useTicker';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { futureOrderForm } from './futureOrderForm';
import { getFillActions } from './getFillActions';
import { getFutureOrderSpec } from './getFutureOrderSpec';

const { actions, reducer, getInitialState } = futureOrderForm;

type Options = {
  instrument: string;
  initialPrice?: number | null;
  initialAmount?: number | null;
  /** ms between the tickers that the form takes */
  updateInterval?: number;
};

/**
 * The fields of one instrument's order form and the order that they make up. For another instrument it starts again.
 */
export function useFutureOrderForm({ instrument, initialPrice, initialAmount, updateInterval }: Options) {
  const isSpot = ZolvantTypes.isSpotInstrument(instrument);
  const [orderFormState, dispatch] = useReducer(reducer, undefined, () =>
    reducer(getInitialState(), actions.resetOrderFormState(isSpot ? { orderTrigger: 'index_price' } : undefined)),
  );
  const record = useInstrumentObj(instrument);

  // The form keeps the last one: without a connection there is none
  const ticker = useTicker(instrument, { updateInterval });
  useEffect(() => {
    if (ticker) dispatch(actions.setTickerData(ticker));
  }, [ticker]);

  useEffect(() => {
    for (const action of getFillActions(orderFormState, instrument, record, { initialPrice, initialAmount })) {
      dispatch(action);
    }
  }, [orderFormState, instrument, record, initialPrice, initialAmount]);

  const dispatchers = useMemo(() => {
    const bound = bindActionCreators(actions, dispatch as Dispatch);
    return {
      changeOrderType: bound.setOrderType,
      changeTrigger: bound.setTrigger,
      changeOrderTimeInForce: bound.setOrderTimeInForce,
      setReduceOnly: bound.setReduceOnly,
      setReduceOnlyTrigger: bound.setReduceOnlyTrigger,
      setPostOnly: bound.setPostOnly,
      setIceberg: bound.setIceberg,
      changeOrderAmount: bound.setOrderAmount,
      changeDisplayAmount: bound.setDisplayAmount,
      changeOrderPrice: bound.setOrderPrice,
      changeOrderTriggerPrice: bound.setOrderTriggerPrice,
      changeOrderTriggerOffset: bound.setOrderTriggerOffset,
    };
  }, []);

  return {
    orderFormState,
    orderSpec: useMemo(() => getFutureOrderSpec(orderFormState, instrument), [orderFormState, instrument]),
    isSpot,
    isCombo: ZolvantTypes.isComboInstrument(instrument),
    ...dispatchers,
  };
}
