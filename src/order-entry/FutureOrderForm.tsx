/*
 * Builds the order form around one state hook, useFutureOrderForm, whose values and setters feed
 * the inputs below. The order specification from that hook is joined with the direction and any
 * active take-profit and stop-loss orders, and the result goes both to useProcessOrder and to the
 * margin sections. Pressing a button there calls makeOrder, which starts the processing and
 * afterwards may ask for a rating. The instrument's kind (spot, combo or neither) and the order
 * type decide which fields, selectors and sections appear.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderType } from '../api-client/types/orders';
import { RFQButton } from '../block-rfq/RFQButton';
import { useConfig } from '../config/ConfigContext';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { OnboardingProcessId } from '../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../design-system/tour/useOnboarding';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { useAnalytics } from '../tracking/AnalyticsContext';
import { useAppRating } from '../trading/useAppRating';
import { LogInButton } from './buttons/LogInButton';
import { CurrencyPairLockAlert } from './CurrencyPairLockAlert';
import { CalculatorContainer } from './calculator/CalculatorContainer';
import { ProcessOrder } from './confirmation/ProcessOrder';
import { getPriceFields } from './form-state/getPriceFields';
import { useFutureOrderForm } from './form-state/useFutureOrderForm';
import { AmountInput } from './inputs/AmountInput';
import { PriceInput } from './inputs/PriceInput';
import { BuySellFutureMarginSection } from './margins/BuySellFutureMarginSection';
import { BuySellFutureSpreadMarginSection } from './margins/BuySellFutureSpreadMarginSection';
import { FuturesOrderTypeSelector } from './order-type/FuturesOrderTypeSelector';
import { SpotOrderTypeSelector } from './order-type/SpotOrderTypeSelector';
import { useProcessOrder } from './processing/useProcessOrder';
import { OrderFormBuySellToggle } from './toggles/OrderFormBuySellToggle';
import { TogglesSection } from './toggles/TogglesSection';
import { useOrderSide } from './toggles/useOrderSide';
import { TPSLButton } from './tpsl/TPSLButton';
import { useStopLoss } from './tpsl/useStopLoss';
import { useTakeProfit } from './tpsl/useTakeProfit';
import { useCurrencyPairLocked } from './useCurrencyPairLocked';

const UPDATE_INTERVAL_MS = 5000;

type Props = { instrumentName: string; initialPrice?: number; initialAmount?: number };

/** Orders in futures, perpetuals, future spreads and spot pairs. */
export function FutureOrderForm({ instrumentName, initialPrice, initialAmount }: Props) {
  const analytics = useAnalytics();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const isPairLocked = useCurrencyPairLocked(instrumentName);
  const [direction, setDirection] = useOrderSide(instrumentName);
  // Kept here and not in AmountInput, because the order amount and the iceberg's display amount
  // share it: switching the currency in one field switches both.
  const [isReverseCurrency, setIsReverseCurrency] = useState(false);

  const form = useFutureOrderForm({
    instrument: instrumentName,
    initialPrice,
    initialAmount,
    updateInterval: UPDATE_INTERVAL_MS,
  });
  const { orderSpec, isCombo, isSpot, setIceberg, changeOrderType } = form;
  const { tickerData, orderType, orderPrice, orderTrigger, iceberg } = form.orderFormState;
  // These flags decide which price fields are rendered. The state may still hold a price while its
  // field is hidden, so code that uses orderPrice has to check hasPrice where that matters.
  const { hasPrice, hasTriggerPrice, hasTriggerOffset } = getPriceFields(orderType);
  // orderType is the value from the render that created this callback, so the comparison still
  // sees the old type after changeOrderType has run. Picking the current type again therefore
  // leaves the iceberg setting as it is. For the same reason orderType must stay among the
  // dependencies; with a stale one, the comparison would be made against an earlier type.
  const startOrderType = useCallback(
    (type: OrderType) => {
      changeOrderType(type);
      // A new type starts without iceberg
      if (type !== orderType) setIceberg(false);
    },
    [changeOrderType, setIceberg, orderType],
  );

  const { isOtocoEnabled } = useConfig().featureToggles;
  const hasTpsl = isOtocoEnabled && !isCombo;
  // Both hooks run for combos as well, although the button is left out there, since React needs
  // the same hooks in the same order on every render.
  const takeProfit = useTakeProfit({ instrumentName, tickerData });
  const stopLoss = useStopLoss({ instrumentName, tickerData });
  // An inactive take profit or stop loss is passed as undefined, even if its hook still holds a
  // specification from earlier input. The processing and the margin section are both given this
  // object, so they work from the same order.
  const order = {
    orderSpec,
    direction,
    takeProfitOrderSpec: takeProfit.fields.isActive ? takeProfit.orderSpec : undefined,
    stopLossOrderSpec: stopLoss.fields.isActive ? stopLoss.orderSpec : undefined,
  };
  const { startOrder, isBlocked, confirmation } = useProcessOrder({ ...order, tickerData });
  const askForRating = useAppRating();
  const makeOrder = async () => {
    analytics.trackEvent('order_placed', { source: 'futures_order_form', order: orderSpec });
    // The rating is requested only if startOrder resolves to a truthy value. The catch belongs to
    // the rating alone: its failure is logged and can't make a placed order look failed, while an
    // error from startOrder still rejects makeOrder.
    if (await startOrder()) await askForRating().catch(console.error);
  };

  // Order types without a limit price field use the mark price instead, so a price left over from
  // a limit order is ignored. With a leftover of 60000 and a mark price of 65000, a type without
  // that field passes on 65000. It is undefined until the ticker arrives.
  const buttons = {
    ...order,
    makeOrder,
    isBlocked,
    orderPrice: hasPrice ? orderPrice : tickerData?.mark_price,
  };

  const { startOnboardingProcess } = useOnboarding();
  // Exactly one tour is requested per run, and the effect runs again if the form is reused for an
  // instrument of another kind. Spot is tested before combo, and the futures tour is what remains.
  useIsomorphicEffect(() => {
    if (isSpot) startOnboardingProcess(OnboardingProcessId.SPOT_TRADE_VIEW_PROCESS);
    else if (isCombo) startOnboardingProcess(OnboardingProcessId.TRADE_VIEW_PROCESS);
    else startOnboardingProcess(OnboardingProcessId.FUTURES_TRADE_VIEW_PROCESS);
  }, [startOnboardingProcess, isSpot, isCombo]);

  // Common to the order amount and the iceberg's display amount; each input adds its own value and
  // setter.
  const amountInput = {
    instrumentName,
    indexPrice: tickerData?.index_price,
    markPrice: tickerData?.mark_price,
    orderPrice,
    isCombo,
    isReverseCurrency,
    setIsReverseCurrency,
  };
  // The offset field and the trigger price field share the choice of trigger, so changing it in
  // one also applies to the other.
  const triggerInput = { instrumentName, orderTrigger, onChangeOrderTrigger: form.changeTrigger };
  // Both selectors must accept the same props, as they are rendered by one element below.
  const OrderTypeSelector = isSpot ? SpotOrderTypeSelector : FuturesOrderTypeSelector;

  // An amount that is empty or 0 becomes 1 for the RFQ button. Time in force is offered for
  // market_limit orders regardless of whether they have a price field. For a logged-in user, the
  // lock alert, the spread margins and the normal margins exclude each other, but ProcessOrder is
  // rendered in all three cases; it gets the confirmation state from useProcessOrder.
  return (
    <VStack space={1} style={styles.form} testID="order-form">
      <OrderFormBuySellToggle value={direction} onChange={setDirection} />
      <HStack space={0.5}>
        <OrderTypeSelector orderType={orderType} onChange={startOrderType} />
        {!isSpot && <RFQButton amount={form.orderFormState.orderAmount || 1} instrumentName={instrumentName} />}
        {!isSpot && !isCombo && (
          <CalculatorContainer
            instrumentName={instrumentName}
            amount={form.orderFormState.orderAmount}
            price={orderPrice}
            markPrice={tickerData?.mark_price}
          />
        )}
      </HStack>
      <AmountInput
        {...amountInput}
        orderAmount={form.orderFormState.orderAmount}
        changeOrderAmount={form.changeOrderAmount}
      />
      {hasPrice && (
        <PriceInput
          instrumentName={instrumentName}
          priceType="limit"
          orderPrice={orderPrice}
          onChangeOrderPrice={form.changeOrderPrice}
        />
      )}
      {hasTriggerOffset && (
        <PriceInput
          {...triggerInput}
          priceType="offset"
          orderPrice={form.orderFormState.orderTriggerOffset}
          onChangeOrderPrice={form.changeOrderTriggerOffset}
        />
      )}
      {hasTriggerPrice && (
        <PriceInput
          {...triggerInput}
          priceType="trigger"
          orderPrice={form.orderFormState.orderTriggerPrice}
          onChangeOrderPrice={form.changeOrderTriggerPrice}
        />
      )}
      <TogglesSection
        instrumentName={instrumentName}
        orderType={orderType}
        orderTimeInForce={form.orderFormState.orderTimeInForce}
        onTimeInForceChange={form.changeOrderTimeInForce}
        showTimeInForce={hasPrice || orderType === 'market_limit'}
        reduceOnly={form.orderFormState.reduceOnly}
        setReduceOnly={form.setReduceOnly}
        reduceOnlyTrigger={form.orderFormState.reduceOnlyTrigger}
        setReduceOnlyTrigger={form.setReduceOnlyTrigger}
        postOnly={form.orderFormState.postOnly}
        setPostOnly={form.setPostOnly}
        iceberg={iceberg}
        setIceberg={setIceberg}
        tpslButton={
          hasTpsl && (
            <TPSLButton
              {...{ takeProfit, stopLoss }}
              primaryOrderSpec={{ ...orderSpec, direction }}
              markPrice={tickerData?.mark_price}
            />
          )
        }
      />
      {iceberg && (
        <AmountInput
          {...amountInput}
          isIceberg
          orderAmount={form.orderFormState.displayAmount}
          changeOrderAmount={form.changeDisplayAmount}
        />
      )}
      {isLoggedIn && isPairLocked && <CurrencyPairLockAlert />}
      {isLoggedIn && !isPairLocked && isCombo && <BuySellFutureSpreadMarginSection {...buttons} />}
      {isLoggedIn && !isPairLocked && !isCombo && (
        <BuySellFutureMarginSection {...buttons} onPositionPress={form.changeOrderAmount} />
      )}
      {isLoggedIn && <ProcessOrder {...confirmation} />}
      {!isLoggedIn && <LogInButton />}
    </VStack>
  );
}

const styles = StyleSheet.create({ form: { overflow: 'hidden' } });
