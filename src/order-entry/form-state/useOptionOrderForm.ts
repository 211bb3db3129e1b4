/*
 * Connects the option form to React. Ticker updates and the fill are dispatched while rendering,
 * and the order and the converted prices are derived from the resulting state. The instrument
 * record takes part in all of these, since prices and contracts can't be converted without it.
 */
import { bindActionCreators, type Dispatch } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { getFormPrices } from './convertOptionPrice';
import { getOptionOrderSpec } from './getOptionOrderSpec';
import type { OptionOrderType } from './OptionOrderType';
import { optionsOrderForm } from './optionsOrderForm';
import { type OrderFormOptions, useOrderFormState } from './useOrderFormState';

const { actions, reducer, getInitialState } = optionsOrderForm;

/** The fields of one option's order form, and the order that they describe. */
export function useOptionOrderForm(options: OrderFormOptions) {
  const { instrument, initialPrice, initialAmount } = options;
  const { orderFormState, dispatch, record } = useOrderFormState(optionsOrderForm, getInitialState, options);

  const fill = actions.fill({ instrument: record, initialPrice, initialAmount });
  // The reducer is tried first, and it returns the same object when nothing changes. Without this
  // comparison the fill would be dispatched in every render, and React would stop with too many
  // re-renders.
  if (reducer(orderFormState, fill) !== orderFormState) dispatch(fill);

  // The slice needs the record to convert the price, so changeOrderType adds it and callers pass
  // just the type. A new record therefore renews all the callbacks.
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
  }, [record, dispatch]);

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
