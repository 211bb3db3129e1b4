/*
 * Subscribes to an instrument's book, groups it by the chosen price step and draws asks, centre
 * row and bids. Book messages pass through a throttle into the state of `useOrderBook`, and each
 * render combines the resulting levels with the open orders, the unit of the order form and, for
 * options, the ticker. The chosen step lives here, because levels and own orders must use the same
 * one.
 */
import { type ComponentRef, useCallback, useContext, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderBookRecord } from '../../api-client/connection/OrderBook';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { IsPageInView } from '../../design-system/tabs/IsPageInView';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { throttle } from '../../live/throttle';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useTicker } from '../../live/useTicker';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { useAppSelector } from '../../store/hooks';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { openOrdersForInstrumentSelector } from '../../store/selectors/orderSelectors';
import { usePriceUnit } from '../../trading/trade-events/TradeEvents';
import { findOwnPrices } from './findOwnPrices';
import { OrderBookCenterRow } from './OrderBookCenterRow';
import { OrderBookHeader } from './OrderBookHeader';
import { OrderBookRow, OrderBookRowType, ROW_HEIGHT } from './OrderBookRow';
import { type OrderBookLevel, useOrderBook } from './useOrderBook';

const UPDATE_INTERVAL_MS = 500;
/**
 * Out of view the book stays subscribed but is updated less often.
 */
const OUT_OF_VIEW_INTERVAL_MS = 3000;

function countRows(instrumentName: string): number {
  if (ZolvantTypes.isOptionInstrument(instrumentName)) return 4;
  return ZolvantTypes.isSpotInstrument(instrumentName) ? 8 : 6;
}

/** The asks and bids. A press on a price or an amount copies it to the order form of the same trade tab. */
export function OrderBook({ instrumentName }: { instrumentName: string }) {
  const [groupBy, setGroupBy] = useState(0);
  const maxRows = countRows(instrumentName);
  const { aggregatedVolumes, maxTotal, ...levels } = useLiveOrderBook(instrumentName, groupBy, maxRows);

  const isOption = ZolvantTypes.isOptionInstrument(instrumentName);
  const instrument = useInstrumentObj(instrumentName);
  // Only options need a ticker, to convert their prices. A hook has to run in each render, so
  // other instruments pass null instead of skipping the call.
  const ticker = useTicker(isOption ? instrumentName : null, { updateInterval: UPDATE_INTERVAL_MS });
  const formUnit = usePriceUnit();
  // Option combos follow the unit of the form too. Other instruments get 'limit', so a press sends
  // their price unchanged.
  const hasOptionForm = isOption || ZolvantTypes.isOptionComboInstrument(instrumentName);

  const openOrders = useAppSelector((state) => openOrdersForInstrumentSelector(state, instrumentName));
  // Own prices are rounded to the same step as the levels, or a row would not find them: with a
  // step of 5, a sell order at 101.2 marks the ask row at 105.
  const ownPrices = useMemo(() => findOwnPrices(openOrders, groupBy), [openOrders, groupBy]);

  const asks = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.ORDER_BOOK, view: asks });

  const { priceDecimals, sizeDecimals } = getDecimalsAndSteps(instrumentName);
  const isInContracts = isAmountInContracts({ instrument: instrumentName });

  // The bar is the volume up to this price as a share of the largest total: 30 of 120 gives 25. An
  // empty row gives 0, and so does a total of 0, which avoids a division by zero.
  const renderRow = (rowType: OrderBookRowType, [price, amount]: OrderBookLevel, position: number) => (
    <OrderBookRow
      // Keyed by position: a price that moves to another row must not take its depth bar along
      key={position}
      rowType={rowType}
      price={price}
      amount={isInContracts && amount !== undefined ? getAmountInContracts(instrumentName, amount) : amount}
      barWidth={maxTotal && price !== undefined ? ((aggregatedVolumes.get(price) ?? 0) / maxTotal) * 100 : 0}
      priceDecimals={priceDecimals}
      sizeDecimals={sizeDecimals}
      hasOpenOrder={price !== undefined && ownPrices[rowType].has(price)}
      orderType={hasOptionForm ? formUnit : 'limit'}
      option={isOption ? instrument : null}
      interestRate={ticker?.interest_rate}
      underlyingPrice={ticker?.underlying_price}
      indexPrice={ticker?.index_price}
    />
  );
  // Room for a full side, 6 × 20 = 120 for a future, so the centre row stays in place when there
  // are fewer levels.
  const minHeight = ROW_HEIGHT * maxRows;

  return (
    <View testID="order-book">
      <OrderBookHeader
        instrumentName={instrumentName}
        groupBy={groupBy}
        onSetGroupBy={useCallback((choice) => setGroupBy(typeof choice === 'number' ? choice : 0), [])}
      />
      <View ref={asks} collapsable={false} testID="asks" style={[styles.side, { minHeight }]}>
        {levels.asks.map((level, position) => renderRow(OrderBookRowType.ASKS, level, position))}
      </View>
      <OrderBookCenterRow instrumentName={instrumentName} />
      <View testID="bids" style={[styles.side, { minHeight }]}>
        {levels.bids.map((level, position) => renderRow(OrderBookRowType.BIDS, level, position))}
      </View>
    </View>
  );
}

function useLiveOrderBook(instrumentName: string, groupBy: number, maxRows: number) {
  const client = useZolvantClient();
  const isInView = useContext(IsPageInView);
  const { orderBook, updateOrderBook, clearOrderBook } = useOrderBook({ groupBy, maxRows });

  // The interval is fixed when the throttle is made, so a change of view makes a new one and
  // subscribes again. The two callbacks are dependencies as well and must keep their identity
  // between renders, or each update would lead to a new subscription.
  useIsomorphicEffect(() => {
    const channel = `book.${instrumentName}.100ms`;
    const update = throttle(updateOrderBook, isInView ? UPDATE_INTERVAL_MS : OUT_OF_VIEW_INTERVAL_MS);
    // Cancels first, since a held-back update would otherwise bring the lost levels back after
    // they were cleared.
    const onLost = () => {
      update.cancel();
      clearOrderBook();
    };
    const end = client.subscribe<OrderBookRecord>(channel, update, { onLost });
    // The subscription ends first, so no message can start the throttle again after its cancel.
    return () => {
      end();
      update.cancel();
    };
  }, [client, instrumentName, isInView, updateOrderBook, clearOrderBook]);

  return orderBook;
}

const styles = StyleSheet.create({ side: { overflow: 'hidden' } });
