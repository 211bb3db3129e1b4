import { useCallback, useState } from 'react';
import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderTrigger, OrderType } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { shouldFulfillPrice, shouldFulfillTriggerOffset, shouldFulfillTriggerPrice } from '../form-state/fillRules';
import { getPriceFields } from '../form-state/getPriceFields';
import { getStartingOffset, getStartingPrice } from '../form-state/startingFigures';
import type { TpslOrderSpec } from '../processing/linkOrders';

/** Figures are as in the form of the order itself: null will be filled from the ticker, NaN is an unfinished text. */
export type LinkedOrderFields<Type extends OrderType = OrderType> = {
  /** Whether it will be sent with the order. */
  isActive: boolean;
  orderType: Type;
  orderPrice: number | null;
  orderTriggerPrice: number | null;
  orderTriggerOffset: number | null;
  orderTrigger: OrderTrigger;
  reduceOnly: boolean;
};

export type LinkedOrderForm<Type extends OrderType = OrderType> = {
  fields: LinkedOrderFields<Type>;
  orderSpec: TpslOrderSpec;
  changeSpec: (changes: Partial<LinkedOrderFields<Type>>) => void;
  /** Also switches it off. */
  resetState: () => void;
};

type Options = {
  instrumentName: string;
  /** The ticker of the main order's form */
  tickerData: TickerRecord | null | undefined;
};

/** The form of a take profit or a stop loss, which starts with the order type `firstType`. */
export function useLinkedOrderForm<Type extends OrderType>(
  firstType: Type,
  { instrumentName, tickerData }: Options,
): LinkedOrderForm<Type> {
  const isSpot = ZolvantTypes.isSpotInstrument(instrumentName);
  const getInitialFields = useCallback(
    (): LinkedOrderFields<Type> => ({
      isActive: false,
      orderType: firstType,
      orderPrice: null,
      orderTriggerPrice: null,
      orderTriggerOffset: null,
      orderTrigger: isSpot ? 'index_price' : 'mark_price',
      reduceOnly: true,
    }),
    [firstType, isSpot],
  );
  const [fields, setFields] = useState(getInitialFields);
  const changeSpec = useCallback(
    (changes: Partial<LinkedOrderFields<Type>>) => setFields((before) => ({ ...before, ...changes })),
    [],
  );
  const resetState = useCallback(() => setFields(getInitialFields()), [getInitialFields]);

  const instrument = useInstrumentObj(instrumentName);
  if (tickerData) {
    const form = { ...fields, tickerData };
    const filled: Partial<LinkedOrderFields<Type>> = {};
    if (shouldFulfillTriggerPrice(form, instrumentName)) {
      filled.orderTriggerPrice = getStartingPrice(instrument, tickerData);
    }
    if (shouldFulfillPrice(form, instrumentName)) filled.orderPrice = getStartingPrice(instrument, tickerData);
    if (shouldFulfillTriggerOffset(form, instrumentName)) {
      filled.orderTriggerOffset = getStartingOffset(instrument, tickerData);
    }
    if (Object.values(filled).some((figure) => figure !== null)) changeSpec(filled);
  }

  return { fields, orderSpec: getSpec(fields, isSpot), changeSpec, resetState };
}

/** Leaves out fields that the form doesn't show. A price that waits for the ticker is NaN, which blocks the order. */
function getSpec(fields: LinkedOrderFields, isSpot: boolean): TpslOrderSpec {
  const { orderType, orderPrice, orderTrigger, orderTriggerPrice, orderTriggerOffset, reduceOnly } = fields;
  const { hasPrice, hasTriggerPrice, hasTriggerOffset } = getPriceFields(orderType);
  return {
    type: orderType,
    price: hasPrice ? (orderPrice ?? Number.NaN) : 0,
    trigger: orderTrigger,
    trigger_price: hasTriggerPrice ? (orderTriggerPrice ?? Number.NaN) : undefined,
    trigger_offset: hasTriggerOffset ? (orderTriggerOffset ?? Number.NaN) : undefined,
    reduce_only: !isSpot && reduceOnly,
  };
}
