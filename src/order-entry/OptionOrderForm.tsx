/*
 * Builds the order form for options on top of useOptionOrderForm, which holds the input and
 * derives the order specification and the converted prices from it. The order type here also says
 * in which unit the price is entered, so it selects the price field and the conversions shown
 * under it, and is announced to the rest of the trading view by an event. The specification and
 * the direction go to useProcessOrder, and the buy and sell buttons start the order through
 * makeOrder. Nothing is rendered until the ticker has arrived.
 */
import { RFQButton } from '../block-rfq/RFQButton';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { OnboardingProcessId } from '../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../design-system/tour/useOnboarding';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { useAnalytics } from '../tracking/AnalyticsContext';
import { TradeEventEmitterActions, useEventEmitter } from '../trading/trade-events/TradeEvents';
import { useAppRating } from '../trading/useAppRating';
import { BuySellButtons } from './buttons/BuySellButtons';
import { LogInButton } from './buttons/LogInButton';
import { ProcessOrder } from './confirmation/ProcessOrder';
import { getAdvanced } from './form-state/OptionOrderType';
import { useOptionOrderForm } from './form-state/useOptionOrderForm';
import { AmountInput } from './inputs/AmountInput';
import { PriceInput } from './inputs/PriceInput';
import { MarginsSection } from './margins/MarginsSection';
import { OptionsAmountSection } from './OptionsAmountSection';
import { OptionsOrderTypeSelector } from './order-type/OptionsOrderTypeSelector';
import { getPriceCrypto } from './processing/getPriceCrypto';
import { useProcessOrder } from './processing/useProcessOrder';
import { OrderFormBuySellToggle } from './toggles/OrderFormBuySellToggle';
import { TogglesSection } from './toggles/TogglesSection';
import { useOrderSide } from './toggles/useOrderSide';

const UPDATE_INTERVAL_MS = 5000;

type Props = { instrumentName: string; initialPrice?: number };

/** Orders in options and option combos. */
export function OptionOrderForm({ instrumentName, initialPrice }: Props) {
  const analytics = useAnalytics();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [direction, setDirection] = useOrderSide(instrumentName);

  const form = useOptionOrderForm({ instrument: instrumentName, initialPrice, updateInterval: UPDATE_INTERVAL_MS });
  const { orderSpec, orderPrices } = form;
  const { tickerData, orderType, orderPrice, orderContracts } = form.orderFormState;
  // Only whether there is a value matters here: it tells the toggles that the price is entered in
  // an advanced unit.
  const advanced = getAdvanced(orderType);

  const order = { orderSpec, direction };
  const { startOrder, isBlocked, confirmation } = useProcessOrder({ ...order, tickerData });
  const askForRating = useAppRating();
  const makeOrder = async () => {
    analytics.trackEvent('order_placed', { source: 'options_order_form', order: orderSpec });
    // The rating waits for a truthy result of startOrder. Its own errors are only logged, so they
    // can't turn a placed order into a rejected makeOrder.
    if (await startOrder()) await askForRating().catch(console.error);
  };

  // Tells the order book in which unit the price field takes its prices
  const events = useEventEmitter();
  // Runs after the first render too, so listeners learn the initial type and not just later
  // changes.
  useIsomorphicEffect(
    () => events.emit(TradeEventEmitterActions.ORDER_FORM_ORDER_TYPE_CHANGE, { orderType }),
    [events, orderType],
  );

  const { startOnboardingProcess } = useOnboarding();
  useIsomorphicEffect(() => startOnboardingProcess(OnboardingProcessId.TRADE_VIEW_PROCESS), [startOnboardingProcess]);

  // Has to stay below all hooks: returning earlier would change the number of hooks between the
  // render without a ticker and the one with it. The code below relies on this check when it reads
  // tickerData directly.
  if (!tickerData) return null;
  // The amount field edits orderContracts, while the RFQ button and the margins use the amount of
  // the specification. If that is empty, the button gets 1 and the margins get 0. The margins need
  // a price in the coin, so the entered price is converted first, and the mark price is used if
  // the conversion gives nothing or 0. Prices can be converted between units only while both the
  // index price and the underlying price are known and not 0. The toggles receive orderSpec.type,
  // not the form's orderType, which names a unit.
  return (
    <VStack space={1} testID="order-form">
      <OrderFormBuySellToggle value={direction} onChange={setDirection} />
      <HStack space={1}>
        <OptionsOrderTypeSelector
          instrumentName={instrumentName}
          orderType={orderType}
          onChange={form.changeOrderType}
          canConvertPrices={!!tickerData.index_price && !!tickerData.underlying_price}
        />
        <RFQButton amount={form.orderSpec.amount || 1} instrumentName={instrumentName} />
      </HStack>
      <AmountInput
        instrumentName={instrumentName}
        orderAmount={orderContracts}
        changeOrderAmount={form.changeOrderContracts}
      />
      {orderType !== 'market_limit' && (
        <PriceInput
          instrumentName={instrumentName}
          priceType={orderType}
          orderPrice={orderPrice}
          onChangeOrderPrice={form.changeOrderPrice}
        />
      )}
      <OptionsAmountSection instrumentName={instrumentName} orderType={orderType} orderPrices={orderPrices} />
      <TogglesSection
        instrumentName={instrumentName}
        orderType={orderSpec.type}
        orderTimeInForce={form.orderFormState.orderTimeInForce}
        onTimeInForceChange={form.changeOrderTimeInForce}
        showTimeInForce
        reduceOnly={form.orderFormState.reduceOnly}
        setReduceOnly={form.setReduceOnly}
        postOnly={form.orderFormState.postOnly}
        setPostOnly={form.setPostOnly}
        isAdvancedOptionOrderForm={!!advanced}
      />
      {isLoggedIn ? (
        <>
          <BuySellButtons {...order} makeOrder={makeOrder} isBlocked={isBlocked} />
          <MarginsSection
            instrumentName={instrumentName}
            orderAmount={orderSpec.amount || 0}
            orderPrice={getPriceCrypto(orderSpec, tickerData) || tickerData.mark_price}
            direction={direction}
            onPositionPress={form.changeOrderContracts}
          />
          <ProcessOrder {...confirmation} />
        </>
      ) : (
        <LogInButton />
      )}
    </VStack>
  );
}
