import { useCallback, useEffect, useRef } from 'react';
import type { Direction, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec, OrderSpecification } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { useOwnedState } from '../../live/useOwnedState';
import { withTimeout } from '../../live/withTimeout';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppStore } from '../../store/hooks';
import { roundPrices } from '../../trading/orders/roundPrices';
import { getOrderKey, useOrderActions } from '../../trading/orders/useOrderActions';
import type { ProcessOrderProps } from '../confirmation/ProcessOrder';
import { hasUnfinishedFigure } from '../form-state/hasUnfinishedFigure';
import { ConfirmationCases } from './ConfirmationCases';
import { checkIsOrderDeepIntoTheMarket } from './deepIntoMarket';
import { checkMargins, type EstimatedMargins } from './estimatedMargins';
import { getPriceCrypto } from './getPriceCrypto';
import { linkOrders, type TpslOrderSpec } from './linkOrders';

const ANSWER_TIMEOUT_MS = 3_000;

/** The current content of the form. */
type Form = {
  orderSpec: OrderSpec;
  direction: Direction;
  tickerData: TickerRecord | null | undefined;
  /** Each only while it is switched on */
  takeProfitOrderSpec?: TpslOrderSpec;
  stopLossOrderSpec?: TpslOrderSpec;
};

type PendingOrder = {
  /** As it was when the button was pressed. This is what is shown, estimated and sent. */
  order: OrderSpecification;
  /** Missing while no sheet is open */
  step?: ConfirmationCases;
  estimatedMargins?: EstimatedMargins;
  /** Ends the step. Missing once the step has been accepted. */
  answer?: (isAccepted: boolean) => void;
  isSending?: boolean;
};

/**
 * Takes an order from a form to the exchange:
 *
 *     const { startOrder, isBlocked, confirmation } = useProcessOrder({ orderSpec, direction, tickerData });
 *     <Button isDisabled={isBlocked} onPress={async () => (await startOrder()) && askForRating()} />
 *     <ProcessOrder {...confirmation} />
 */
export function useProcessOrder(form: Form) {
  const { orderSpec, direction, tickerData, takeProfitOrderSpec, stopLossOrderSpec } = form;
  const { instrument_name } = orderSpec;
  const store = useAppStore();
  const { act, isConnected } = useOrderActions();
  const { isLocked } = useLocalAuthState();
  const [isOrderConfirmed] = useSetting('orderConfirmationEnabled');
  const [isDeepPriceConfirmed] = useSetting('deepIntoMarketConfirmationEnabled');
  const [{ pending }, { client, get, set, isShown }] = useOwnedState<{ pending?: PendingOrder }>(
    {},
    [instrument_name],
    true,
  );
  const key = getOrderKey(instrument_name, direction);
  const isSameUnderWay = useIsUnderWay(key);
  const entered = linkOrders(orderSpec, direction, { takeProfitOrderSpec, stopLossOrderSpec });
  const isUnfinished = [entered, ...(entered.otoco_config ?? [])].some(hasUnfinishedFigure);
  const isBlocked = isUnfinished || isSameUnderWay || pending !== undefined;

  const latestTicker = useRef(tickerData);
  useEffect(() => {
    latestTicker.current = tickerData;
  });

  /** Drops the pending order and closes its sheet. An order that has been sent goes on without the sheet. */
  const drop = useCallback(() => {
    get().pending?.answer?.(false);
    set({ pending: undefined });
  }, [get, set]);
  useEffect(() => {
    if (isLocked) drop();
  }, [isLocked, drop]);
  // Also when the form closes, or its instrument or the account changes
  useEffect(() => drop, [drop]);

  const isDeepIntoTheMarket = (order: OrderSpecification) => {
    const ticker = latestTicker.current;
    const priceCrypto = getPriceCrypto(order, ticker);
    return (
      priceCrypto !== undefined && checkIsOrderDeepIntoTheMarket({ tickerData: ticker, orderSpec: order, priceCrypto })
    );
  };

  /** Resolves to whether the exchange has accepted the order. Never rejects. */
  const startOrder = async (): Promise<boolean> => {
    // The second press of a double tap comes before the next render
    if (isBlocked || get().pending) return false;
    const order = linkOrders(roundPrices(orderSpec, instrument_name), direction, {
      takeProfitOrderSpec: takeProfitOrderSpec && roundPrices(takeProfitOrderSpec, instrument_name),
      stopLossOrderSpec: stopLossOrderSpec && roundPrices(stopLossOrderSpec, instrument_name),
    });
    // A field rounds its price when the user leaves it, but not if its sheet is swiped away first
    const hasUnseenPrice = JSON.stringify(order) !== JSON.stringify(entered);
    const { user } = client.mainConnection;
    const isCurrent = () => isShown() && get().pending?.order === order && client.mainConnection.user === user;
    const show = (next: Omit<PendingOrder, 'order'>) => set({ pending: { order, ...next } });
    const end = () => {
      if (get().pending?.order === order) set({ pending: undefined });
    };

    const confirm = async (step: ConfirmationCases, estimatedMargins?: EstimatedMargins) => {
      const isAccepted = await new Promise<boolean>((answer) => show({ step, estimatedMargins, answer }));
      if (!isAccepted || !isCurrent()) return false;
      show({ step, estimatedMargins });
      return true;
    };
    const confirmAll = async () => {
      const isConfirmed = isOrderConfirmed || hasUnseenPrice;
      if (isConfirmed && !(await confirm(ConfirmationCases.MAIN_CONFIRMATION))) return false;
      const isDeep = isDeepPriceConfirmed && isDeepIntoTheMarket(order);
      if (isDeep && !(await confirm(ConfirmationCases.DEEP_INTO_MARKET))) return false;
      // Without a connection the order is refused in any case
      if (!isConnected()) return true;
      const { isDue, estimatedMargins } = await checkMargins(client, store, order);
      return isCurrent() && (!isDue || confirm(ConfirmationCases.MARGINS_CONFIRMATION, estimatedMargins));
    };

    show({});
    if (!(await confirmAll()) || !isCurrent()) {
      end();
      return false;
    }
    const { pending } = get();
    const outcome = act({ key, request: client.makeOrder, params: order });
    if (pending?.step) {
      show({ ...pending, isSending: true });
      await withTimeout(ANSWER_TIMEOUT_MS, outcome);
    }
    end();
    return (await outcome).status === 'done';
  };

  const confirmation: ProcessOrderProps = {
    isDrawerOpen: pending?.step !== undefined,
    confirmationType: pending?.step ?? null,
    orderSpec: pending?.order,
    tickerData,
    estimatedMargins: pending?.estimatedMargins,
    isSending: pending?.isSending,
    onAccept: pending?.answer && (() => pending.answer?.(true)),
    onDrawerClose: drop,
  };
  return {
    startOrder,
    /** Whether the form's Buy or Sell button is disabled. */
    isBlocked,
    confirmation,
  };
}
