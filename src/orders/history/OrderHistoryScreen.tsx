/*
 * Shows past orders for a chosen kind, currency and order type. The filter is the one shared
 * state: the top bar and the footer change it, and it picks which of two lists is mounted. Each
 * list loads its own history and passes the same rows and the same key function to the sheets and
 * to the cards, so that a card and its details refer to the same record.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '../../api-client/types/orders';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { AfterInteractions } from '../../design-system/layout/AfterInteractions';
import { HStack } from '../../design-system/layout/HStack';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { HistoryList } from '../../trading/history/HistoryList';
import { HistorySheets } from '../HistorySheets';
import { OrdersScreenTopBar } from '../OrdersScreenTopBar';
import { OrderTypeToggle } from '../OrderTypeToggle';
import { OrderHistoryCard } from './OrderHistoryCard';
import { OrderHistoryDetails } from './OrderHistoryDetails';
import { TriggerOrderHistoryCard } from './TriggerOrderHistoryCard';
import { TriggerOrderHistoryDetails } from './TriggerOrderHistoryDetails';
import { useOrderHistoryForCurrency } from './useOrderHistoryForCurrency';
import { keyOfEntry, useTriggerOrderHistoryForCurrency } from './useTriggerOrderHistoryForCurrency';

/**
 * The filter and history hooks sit in the inner component, so they run only once
 * `AfterInteractions` renders its children.
 */
export const OrderHistoryScreen = () => (
  <AfterInteractions>
    <OrderHistory />
  </AfterInteractions>
);

/** The user's past orders in one currency. */
function OrderHistory() {
  // The starting filter names one currency and one order type, in line with the `hideAll` of both
  // selectors below.
  const { filter, setInstrumentFilter } = useInstrumentFilter({
    initialCurrency: 'BTC',
    initialOrderType: 'limitAndMarket',
  });
  const { kind, currency, orderType } = filter;
  // The two lists are separate components because each calls a different history hook, and a hook
  // can't be swapped between renders. Changing the order type therefore unmounts one list and
  // mounts the other, which is why the key below needs only kind and currency.
  const List = orderType === 'trigger' ? TriggerOrderHistoryList : LimitMarketOrderHistoryList;
  return (
    <Screen
      header={
        <OrdersScreenTopBar
          title={t('OrderHistoryScreen.title')}
          filter={filter}
          setInstrumentFilter={setInstrumentFilter}
          hideCount
          isKindTabsDisabled={orderType === 'trigger'}
        />
      }
      footer={
        <BottomFilterContainer>
          <HStack space={1} style={styles.filters}>
            <CurrencySelect
              currency={currency.toUpperCase()}
              kind={kind}
              onChange={(value) => setInstrumentFilter('currency', value)}
              hideAll
              customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true }}
            />
            <View style={styles.orderType}>
              <OrderTypeToggle
                value={orderType}
                onSelect={(value) => setInstrumentFilter('orderType', value)}
                hideAll
              />
            </View>
          </HStack>
        </BottomFilterContainer>
      }
    >
      {/* Keyed, so that another list starts at its top */}
      <List key={`${kind} ${currency}`} filter={filter} />
    </Screen>
  );
}

/**
 * Shared by the sheets and the list. Being outside the component, it also stays the same function
 * on each render.
 */
const keyOfOrder = ({ order_id }: OrderRecord) => order_id;

function LimitMarketOrderHistoryList({ filter }: { filter: InstrumentFilter }) {
  // Called once, above both the sheets and the list. A second call for the sheets could hold other
  // pages than the list shows.
  const history = useOrderHistoryForCurrency(filter);
  return (
    <HistorySheets
      rows={history.rows}
      keyOf={keyOfOrder}
      renderDetails={(order, close) => <OrderHistoryDetails order={order} onClosePress={close} />}
    >
      <HistoryList history={history} keyOf={keyOfOrder} renderCard={(order) => <OrderHistoryCard order={order} />} />
    </HistorySheets>
  );
}

/**
 * Differs from the list above in its key: entries go by `keyOfEntry`, which the card's test ID
 * uses too, and not by a plain `order_id`.
 */
function TriggerOrderHistoryList({ filter }: { filter: InstrumentFilter }) {
  const history = useTriggerOrderHistoryForCurrency(filter);
  return (
    <HistorySheets
      rows={history.rows}
      keyOf={keyOfEntry}
      renderDetails={(order, close) => <TriggerOrderHistoryDetails order={order} onClosePress={close} />}
    >
      <HistoryList
        history={history}
        keyOf={keyOfEntry}
        renderCard={(order) => <TriggerOrderHistoryCard order={order} />}
      />
    </HistorySheets>
  );
}

/**
 * Equal `flex` lets the filter row fill the footer and the toggle take the space that the currency
 * selector leaves.
 */
const styles = StyleSheet.create({ filters: { flex: 1 }, orderType: { flex: 1 } });
