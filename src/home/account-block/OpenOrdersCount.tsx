/*
 * Shows how many orders are open, trigger orders included, on a card button. Until the orders have
 * loaded it shows "-", so that a 0 really means no orders.
 */
import { CardButton } from '../../design-system/buttons/CardButton';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { openOrdersSelector, triggerOrdersSelector } from '../../store/selectors/orderSelectors';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import type { OrdersByInstrument } from '../../store/user/UserState';

/**
 * Orders are grouped by instrument, so the inner keys are counted: groups of 2 and 1 orders give
 * 3, and no groups give 0.
 */
const countOrders = (orders: OrdersByInstrument) =>
  Object.values(orders).reduce((count, ofInstrument) => count + Object.keys(ofInstrument).length, 0);

export function OpenOrdersCount({ onPress }: { onPress: () => void }) {
  const count = useAppSelector((state) =>
    loadStatusSelector(state, 'fetchOrders') === 'loaded'
      ? countOrders(openOrdersSelector(state)) + countOrders(triggerOrdersSelector(state))
      : '-',
  );
  return (
    <CardButton
      count={String(count)}
      label={t('OpenOrdersCount.openOrders')}
      onPress={onPress}
      testID="OpenOrdersCount"
    />
  );
}
