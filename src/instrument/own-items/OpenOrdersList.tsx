/*
 * Shows the first few open orders as cards, with a button to the full screen when there are more.
 * The orders come from the store through the user's filter, get their linked orders resolved, and
 * then go both to the sheets around the list and to the cards in it.
 */
import { Button } from '../../design-system/buttons/Button';
import { Spacer } from '../../design-system/layout/Spacer';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { getOpenOrdersWithTpsl } from '../../orders/linkedOrders';
import { OpenOrderCard } from '../../orders/OpenOrderCard';
import { OrderSheets } from '../../orders/OrderSheets';
import { TriggerOrderCard } from '../../orders/TriggerOrderCard';
import { useFilteredOpenOrders } from '../../orders/useFilteredOpenOrders';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { isTriggerOrder } from '../../store/user/orderRules';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { ItemList } from './ItemList';

/**
 * Five orders fill the list without a button; the sixth brings the button instead of a card.
 */
const MAX_ORDERS = 5;

/** The user's latest orders in the instrument and in combos that have it as a leg. */
export function OpenOrdersList({ instrument }: { instrument: string }) {
  const navigation = useAppNavigation();
  const { filter } = useInstrumentFilter();
  // OrderSheets gets this whole array and the cards a slice of it. If the sheets got the slice
  // too, an open sheet would lose its order as soon as newer ones pushed it past the limit.
  const orders = getOpenOrdersWithTpsl(useFilteredOpenOrders(filter, instrument));
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchOrders'));
  return (
    <OrderSheets orders={orders} disableGoToMarketPress>
      <ItemList status={status}>
        {orders.slice(0, MAX_ORDERS).map((order) => {
          // The name needs its capital letter: JSX would take a lowercase one for a built-in
          // element.
          const Card = isTriggerOrder(order) ? TriggerOrderCard : OpenOrderCard;
          return <Card key={order.order_id} order={order} />;
        })}
        {orders.length > MAX_ORDERS && (
          <Button variant="secondary" onPress={() => navigation.navigate(Screens.OpenOrders)}>
            {t('OpenOrdersList.showAllOrders')}
          </Button>
        )}
      </ItemList>
      <Spacer />
    </OrderSheets>
  );
}
