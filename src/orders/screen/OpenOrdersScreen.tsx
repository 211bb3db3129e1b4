/*
 * Shows the user's open and trigger orders as cards, between a top bar and a bottom bar that both
 * change one shared filter. The filter goes to `useFilteredOpenOrders`, whose orders are grouped
 * into cards, and the same cards feed the list and the sheets around it. The helpers for keys,
 * rows and gaps stay at module level, so they are the same functions on each render.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { Column } from '../../design-system/layout/Column';
import { Staggered } from '../../design-system/layout/Staggered';
import { VStack } from '../../design-system/layout/VStack';
import { LegendList } from '../../design-system/lists/LegendList';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { isTriggerOrder } from '../../store/user/orderRules';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { CurrencyAndExpiryFilter } from '../../trading/filters/CurrencyAndExpiryFilter';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { getOpenOrdersWithTpsl, type OrderWithTpsl } from '../linkedOrders';
import { OpenOrderCard } from '../OpenOrderCard';
import { OrderSheets } from '../OrderSheets';
import { OrdersScreenTopBar } from '../OrdersScreenTopBar';
import { OrderTypeToggle } from '../OrderTypeToggle';
import { TriggerOrderCard } from '../TriggerOrderCard';
import { useFilteredOpenOrders } from '../useFilteredOpenOrders';

/** All open and trigger orders of the user. */
export function OpenOrdersScreen() {
  const analytics = useAnalytics();
  const { filter, setInstrumentFilter } = useInstrumentFilter();
  const orders = useFilteredOpenOrders(filter);
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchOrders'));
  const cards = useMemo(() => getOpenOrdersWithTpsl(orders), [orders]);

  // Taken before the grouping, so it can differ from the number of cards.
  const ordersCount = orders.length;
  // The event is sent when the screen gets the focus, and again if the count changes while it has
  // it. Without `useCallback`, each render would pass a new function and send the event again.
  useFocusEffect(
    useCallback(() => analytics.trackEvent('open_orders_screen_open', { ordersCount }), [analytics, ordersCount]),
  );

  return (
    <Screen
      header={
        <OrdersScreenTopBar
          title={t('KindFilterTabs.openOrders')}
          filter={filter}
          setInstrumentFilter={setInstrumentFilter}
        />
      }
      footer={
        <BottomFilterContainer>
          <VStack space={1} style={styles.filters}>
            <OrderTypeToggle
              value={filter.orderType}
              onSelect={(orderType) => setInstrumentFilter('orderType', orderType)}
            />
            <Staggered height={36}>
              <CurrencyAndExpiryFilter filter={filter} setInstrumentFilter={setInstrumentFilter} />
            </Staggered>
          </VStack>
        </BottomFilterContainer>
      }
    >
      <OrderSheets orders={cards}>
        <LegendList
          data={cards}
          keyExtractor={keyOf}
          renderItem={renderCard}
          ItemSeparatorComponent={Gap}
          status={status}
          refreshControl={<PullToRefresh isUnderHeader />}
        />
      </OrderSheets>
    </Screen>
  );
}

const keyOf = ({ order_id }: OrderWithTpsl) => order_id;

/** px; the height of a card without wrapped lines */
const heightOf = ({ nestedOrders = [], ...order }: OrderWithTpsl) =>
  (isTriggerOrder(order) ? 116 : 92) + (nestedOrders.length && 3 + 43 * nestedOrders.length);

/**
 * The row reserves its height from the order's type and its nested orders. A trigger order with
 * two of them gets 116 + 3 + 43 * 2 = 205 px. A plain order with none gets 92 px, as the `&&` then
 * adds 0.
 */
function renderCard({ item }: { item: OrderWithTpsl }) {
  // Capitalised because JSX takes a lower-case name for a built-in element, not for a variable.
  const Card = isTriggerOrder(item) ? TriggerOrderCard : OpenOrderCard;
  return (
    <Column>
      {/* Keyed, as the list reuses its rows, and another order must not appear swiped open */}
      <Staggered key={item.order_id} height={heightOf(item)}>
        <Card order={item} />
      </Staggered>
    </Column>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  gap: { height: 8 },
  filters: { flex: 1, minWidth: 0 },
});
