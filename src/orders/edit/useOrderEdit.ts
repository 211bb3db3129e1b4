import { StackActions, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { OrderEdit, OrderRecord } from '../../api-client/types/orders';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { useAppNavigation } from '../../navigation/routes';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAppSelector } from '../../store/hooks';
import {
  areOrdersOutdatedSelector,
  openOrdersSelector,
  triggerOrdersSelector,
} from '../../store/selectors/orderSelectors';
import { roundPrices } from '../../trading/orders/roundPrices';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';
import { useOrderActions } from '../../trading/orders/useOrderActions';
import { areValid, type FigureName, getOrderFigures, type OrderFigures, toOrderEdit } from './orderFigures';

/**
 * Edits an open order. Figures that the user hasn't changed follow the order, so that an edit undoes nothing done
 * elsewhere.
 */
export function useOrderEdit(
  { order_id, instrument_name }: Pick<OrderRecord, 'order_id' | 'instrument_name'>,
  onEdited?: (edit: OrderEdit) => void,
) {
  const client = useZolvantClient();
  const { act } = useOrderActions();
  const present = useAppSelector(
    (state) =>
      openOrdersSelector(state)[instrument_name]?.[order_id] ??
      triggerOrdersSelector(state)[instrument_name]?.[order_id],
  );
  const isOutdated = useAppSelector(areOrdersOutdatedSelector);
  const [order, setOrder] = useState(present);
  if (present && present !== order) setOrder(present);

  const [changes, setChanges] = useState<OrderFigures>({});
  const known = order ? getOrderFigures(order) : {};
  const figures = { ...known, ...changes };
  // A field with the focus may hold a price that isn't rounded to the tick yet
  const { advanced: _, ...rounded } = roundPrices({ ...changes, advanced: order?.advanced }, instrument_name);
  const edited = { ...figures, ...rounded };
  const change = (name: FigureName) => (figure: number) =>
    setChanges(({ [name]: _, ...others }) => (figure === known[name] ? others : { ...others, [name]: figure }));

  const key = `editOrder/${order_id}`;
  const [confirm, isBusy] = useSafeAsyncCallback(async () => {
    if (!present) return;
    // Screen readers press the button without a touch, which would have rounded the price
    if (JSON.stringify(edited) !== JSON.stringify(figures)) return setChanges(rounded);
    const edit = toOrderEdit(present, edited);
    const outcome = act({ key, request: client.editOrder, params: edit });
    void outcome.then(({ status }) => status === 'done' && onEdited?.(edit));
    if (await shouldCloseSheet(outcome)) setIsOver(true);
  });

  const navigation = useAppNavigation();
  const [isOver, setIsOver] = useState(false);
  usePreventRemove(isBusy && !isOver, () => {});
  useEffect(() => {
    // Closes this screen, even if another one has opened above it
    if (isOver) navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key });
  }, [isOver, navigation]);

  const isUnderWay = useIsUnderWay(key) || isBusy || isOver;
  return {
    /** In its last known state, once it is gone; undefined if there never was one. */
    order,
    isGone: !present && !isUnderWay,
    figures,
    change,
    confirm,
    // An edit sends all figures, and with outdated ones it would undo what was changed elsewhere
    canConfirm: !!present && !isOutdated && !isUnderWay && areValid(edited, instrument_name),
    isBusy: isBusy || isOver,
  };
}
