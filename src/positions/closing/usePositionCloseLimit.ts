import type { OrderSpecification, TimeInForce } from '../../api-client/types/orders';
import { useOwnedState } from '../../live/useOwnedState';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { getTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase, roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { isCheckboxAvailable } from '../../trading/orders/isCheckboxAvailable';
import type { ComposedPosition } from '../ComposedPosition';
import { getClosingSide } from './getClosingSide';

type CloseLimitState = {
  /** In contracts for instruments that are traded in them. Like the price, NaN while the text is empty or unfinished */
  amount: number;
  orderPrice: number;
  isPostActive: boolean;
  orderTimeInForce: TimeInForce;
  /** As it was when Buy or Sell was pressed. This is what is shown and sent. */
  order?: OrderSpecification;
};

const isPostAvailable = (timeInForce: TimeInForce) =>
  isCheckboxAvailable('postOnly', { orderType: 'limit', timeInForce });

/** The form that closes a position with a limit order. It is reset when the account or the position's side changes. */
export function usePositionCloseLimit(position: ComposedPosition) {
  const { instrument_name: instrumentName, mark_price, direction: held } = position;
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  const orderAmount = isInContracts ? getAmountInContracts(instrumentName, position.amount) : position.amount;
  const wholeAmount = Math.abs(orderAmount);
  const tick = getTickSizeStep(instrumentName, mark_price);
  const [state, { set }] = useOwnedState<CloseLimitState>(
    {
      amount: wholeAmount,
      orderPrice: roundWithStepBaseAndBoundaries(mark_price, tick, 'nearest', { min: tick }),
      isPostActive: false,
      orderTimeInForce: 'good_til_cancelled',
    },
    [instrumentName, held],
    true,
  );
  const { isPostActive, orderTimeInForce } = state;
  const direction = getClosingSide(held);
  // Phones blur a field only after the press on the button
  const price = roundWithStepBase(state.orderPrice, getTickSizeStep(instrumentName, state.orderPrice));
  const amount = Math.min(state.amount, wholeAmount);

  return {
    ...state,
    instrumentName,
    direction,
    /** The current size of the position, in the unit of `amount` */
    orderAmount,
    canOrder: price > 0 && isOrderable(instrumentName, amount),
    isPostAvailable: isPostAvailable(orderTimeInForce),
    setOrderAmount: (amount: number) => set({ amount }),
    setOrderPrice: (orderPrice: number) => set({ orderPrice }),
    setIsPostActive: (isPostActive: boolean) => set({ isPostActive }),
    setOrderTimeInForce: (orderTimeInForce: TimeInForce) =>
      set({ orderTimeInForce, isPostActive: isPostActive && isPostAvailable(orderTimeInForce) }),
    prepareOrder: () =>
      set({
        order: {
          instrument_name: instrumentName,
          amount: toOrderAmount(instrumentName, amount),
          ...(isInContracts && { contracts: amount }),
          type: 'limit',
          price,
          time_in_force: orderTimeInForce,
          direction,
          post_only: isPostActive,
          reduce_only: true,
        },
      }),
  };
}

function toOrderAmount(instrument: string, amount: number): number {
  const { contract_size } = ZolvantTypes.getInstrumentData(instrument) ?? {};
  return isAmountInContracts({ instrument }) ? floatMultiply(amount, contract_size || 1) : amount;
}

/** Whether the exchange accepts the amount, which must be a multiple of the smallest one. */
function isOrderable(instrument: string, amount: number): boolean {
  if (!(amount > 0)) return false;
  const { min_trade_amount = 0 } = ZolvantTypes.getInstrumentData(instrument) ?? {};
  const orderAmount = toOrderAmount(instrument, amount);
  return roundWithStepBase(orderAmount, min_trade_amount) === orderAmount;
}
