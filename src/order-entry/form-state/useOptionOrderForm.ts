import { bindActionCreators, type Dispatch } from '@reduxjs/toolkit';
import { useEffect, useMemo, useReducer } from 'react';
import { useTicker } from '../../live/useTicker';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { getFormPrices } from './convertOptionPrice';
import { getOptionOrderSpec } from './getOptionOrderSpec';
import type { OptionOrderType } from './OptionOrderType';
import { optionsOrderForm } from './optionsOrderForm';

const { actions, reducer, getInitialState } = optionsOrderForm;

type Options = {
  instrument: string;
  /** In the option's own unit */
  initialPrice?: number | null;
  initialAmount?: number | null;
  /** ms between the tickers that the form takes */
  updateInterval?: number;
};

/** The fields of one option's order form and the order that they make up. For another instrument it starts again. */
export function useOptionOrderForm({ instrument, initialPrice, initialAmount, updateInterval }: Options) {
  const [orderFormState, dispatch] = useReducer(reducer, undefined, getInitialState);
  const record = useInstrumentObj(instrument);

  // The form keeps the last one: without a connection there is none
  const ticker = useTicker(instrument, { updateInterval });
  useEffect(() => {
    if (ticker) dispatch(actions.setTickerData(ticker));
  }, [ticker]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: any change may leave a field to fill
  useEffect(() => {
    dispatch(actions.fill({ instrument: record, initialPrice, initialAmount }));
  }, [orderFormState, record, initialPrice, initialAmount]);

  const dispatchers = useMemo(() => {
    const bound = bindActionCreators(actions, dispatch as Dispatch);
    return {
      changeOrderType: (orderType: OptionOrderType) => bound.setOrderType({ orderType, instrument: record }),
      changeOrderContracts: bound.setOrderContracts,
      changeOrderPrice: bound.setOrderPrice,
      changeOrderTimeInForce: bound.setOrderTimeInForce,
      setReduceOnly: bound.setReduceOnly,
      setPostOnly: bound.setPostOnly,
    };
  }, [record]);

  return {
    orderFormState,
    orderPrices: useMemo(() => getFormPrices(orderFormState, record), [orderFormState, record]),
    orderSpec: useMemo(
      () => getOptionOrderSpec(orderFormState, instrument, record),
      [orderFormState, instrument, record],
    ),
    ...dispatchers,
  };
}
