import type { OrderRecord } from '../../api-client/types/orders.ts';
import { Button } from '../../design-system/buttons/Button';
import { Spacer } from '../../design-system/layout/Spacer';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { getOpenOrdersWithTpsl } from '../../orders/linkedOrders';
import { useFilteredOpenOrders } from '../../orders/useFilteredOpenOrders';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { ItemList } from './ItemList';
import { OwnItem } from './OwnItem';

const MOST_ORDERS = 5;

/** An order that goes out at the market's price names the price that triggers it. */
const priceOf = ({ price, trigger_price }: OrderRecord) => (typeof price === 'number' ? price : trigger_price);

/** The user's latest orders in the instrument and in combos that have it as a leg. */
export function OpenOrdersList({ instrument }: { instrument: string }) {
  const navigation = useAppNavigation();
  const { filter } = useInstrumentFilter();
  const orders = getOpenOrdersWithTpsl(useFilteredOpenOrders(filter, instrument));
  return (
    <>
      <ItemList>
        {orders.slice(0, MOST_ORDERS).map((order) => (
          <OwnItem
            key={order.order_id}
            instrumentName={order.instrument_name}
            direction={order.direction}
            amount={order.amount}
            price={priceOf(order)}
          />
        ))}
        {orders.length > MOST_ORDERS && (
          <Button variant="secondary" onPress={() => navigation.navigate(Screens.OpenOrders)}>
            {t('OpenOrdersList.showAllOrders')}
          </Button>
        )}
      </ItemList>
      <Spacer />
    </>
  );
}
