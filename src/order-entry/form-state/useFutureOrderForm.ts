/*
 * Connects the futures form to React: state and ticker come from useOrderFormState, empty fields
 * are filled during the render, and the finished order is derived from the state. Components
 * change the fields through the returned callbacks.
 */
import { bindActionCreators, type Dispatch } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { futureOrderForm } from './futureOrderForm';
import { getFillActions } from './getFillActions';
import { getFutureOrderSpec } from './getFutureOrderSpec';
import { type OrderFormOptions, useOrderFormState } from './useOrderFormState';

const { actions, reducer, getInitialState } = futureOrderForm;

/** The fields of one instrument's order form, and the order that they describe. */
export function useFutureOrderForm(options: OrderFormOptions) {
  const { instrument, initialPrice, initialAmount } = options;
  const isSpot = ZolvantTypes.isSpotInstrument(instrument);
  // The starting state is made by the slice's own reset action, so that spot instruments begin
  // with the index price as their trigger.
  const { orderFormState, dispatch, record } = useOrderFormState(
    futureOrderForm,
    () => reducer(getInitialState(), actions.resetOrderFormState(isSpot ? { orderTrigger: 'index_price' } : undefined)),
    options,
  );

  // A dispatch during the render makes React render this component again at once. That ends only
  // when getFillActions returns an empty list, so every action in it must make its own fill rule
  // false.
  for (const action of getFillActions(orderFormState, instrument, record, { initialPrice, initialAmount })) {
    dispatch(action);
  }

  // The callbacks keep their identity between renders, so memoized inputs don't render again for
  // each ticker.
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
  }, [dispatch]);

  return {
    orderFormState,
    orderSpec: useMemo(() => getFutureOrderSpec(orderFormState, instrument), [orderFormState, instrument]),
    isSpot,
    isCombo: ZolvantTypes.isComboInstrument(instrument),
    ...dispatchers,
  };
}
