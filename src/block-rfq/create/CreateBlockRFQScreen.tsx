/*
 * Puts a Block RFQ together in two layers. The outer component waits for the instruments, then
 * mounts a provider for the RFQ being built; the inner one reads that builder and keeps view
 * state, such as which card is open. Footer and form meet in this view state: the footer reports
 * whether the RFQ is a basis trade, which the strategy header shows, and the allocate switch
 * decides where the footer leads. If there are more legs than fit the window, the part out of view
 * renders later.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSetting } from '../../config/useSetting';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { Staggered } from '../../design-system/layout/Staggered';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Pressable } from '../../design-system/press/Pressable';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { marketsStatusSelector } from '../../store/selectors/inventorySelectors';
import { useToast } from '../../store/toasts/useToast';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import BlockRfqBuilderProvider, { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { getAreLegsExpired } from '../builder/initialStrategy';
import { DEFAULT_COLLAPSIBLE_ANIMATION_DURATION } from '../summaries/Collapsible';
import { useCloseOnAccountChange } from '../useCloseOnAccountChange';
import { BlockRFQHedgeLegCard } from './BlockRFQHedgeLegCard';
import { BlockRFQLegCard } from './BlockRFQLegCard';
import { BlockRFQPostTradeImpact } from './BlockRFQPostTradeImpact';
import { CreateBlockRFQAddLegButtons } from './CreateBlockRFQAddLegButtons';
import { CreateBlockRFQAllocateTradeSwitch } from './CreateBlockRFQAllocateTradeSwitch';
import { CreateBlockRFQGreeks } from './CreateBlockRFQGreeks';
import { CreateRFQMenuContent } from './CreateRFQMenuContent';
import { StrategyCollapsibleSelect } from './StrategyCollapsibleSelect';

/** px */
const CLOSED_LEG = { height: 44, gap: 12 };

/** px taken up by the strategy, the first leg, and the bars above and below the form */
const OTHER_CONTENT_HEIGHT = 460;

/** ms after which the form renders what is out of view, unless the user scrolls earlier */
const OPENING_MS = 1000;

/** The form in which a taker builds a Block RFQ. */
export function CreateBlockRFQScreen() {
  const { initialCurrency = 'BTC', initialStrategy } = useAppRoute<'CreateBlockRFQScreen'>().params ?? {};
  const status = useAppSelector(marketsStatusSelector);
  useCloseOnAccountChange();
  // All legs of an earlier RFQ would count as expired
  if (status === 'loading') {
    // The inner component judges expiry once, on its first render, so mounting it now would keep a
    // wrong verdict after the instruments arrive.
    return (
      <Screen startsBelowHeader>
        <NoMatchingResult status={status} />
      </Screen>
    );
  }
  return (
    <BlockRfqBuilderProvider initialCurrency={initialCurrency} initialState={initialStrategy}>
      <CreateScreen />
    </BlockRfqBuilderProvider>
  );
}

/**
 * Must render inside the provider, whose context it reads. If the status goes back to loading, it
 * unmounts and loses its view state, such as the open cards.
 */
function CreateScreen() {
  const { params = {} } = useAppRoute<'CreateBlockRFQScreen'>();
  const { strategy, initialStrategy, draftId } = params;
  const [storedMakers] = useSetting('selectedMakers');
  const [isDisclosedByDefault] = useSetting('isDiscloseIdentity');
  // The first source that is set wins, and false counts as set: a route value of false holds even
  // if the setting is true.
  const isDisclosed = params.isDiscloseIdentity ?? initialStrategy?.isDisclosed ?? isDisclosedByDefault;
  const builder = useBlockRfqBuilderContext();
  const { legs, validLegs, selectedStrategy, strategyConfig, onStrategyChange, setIsDiscloseIdentity } = builder;
  // A leg can be removed only from a Custom strategy with more than one leg, so the last one
  // stays.
  const isCustom = selectedStrategy === 'Custom';
  const { trackEvent } = useAnalytics();

  const { showToast } = useToast();
  // Worked out once, on mount, so that later edits to the legs neither raise nor repeat the toast.
  const [areLegsExpired] = useState(() => getAreLegsExpired(initialStrategy));
  useEffect(() => {
    if (areLegsExpired) showToast({ variant: 'error', bottomText: t('BlockRFQHistoryDrawerFooter.legsExpired') });
  }, [areLegsExpired, showToast]);

  const [openLeg, setOpenLeg] = useState<number | null>(0);
  const [isHedgeOpen, setIsHedgeOpen] = useState(true);
  const [isSelectOpen, setIsSelectOpen] = useState(false);
  const [isBasisTrade, setIsBasisTrade] = useState(false);
  const [isAllocateTrade, setIsAllocateTrade] = useState(false);
  const scrollView = useRef<KeyboardAwareScrollViewRef>(null);

  // In a window 844 px high, (844 - 460) / 56 is about 6.9, so 7 legs count as in view. Rounding
  // up includes a card that shows in part.
  const legsInView = Math.ceil(
    (useWindowDimensions().height - OTHER_CONTENT_HEIGHT) / (CLOSED_LEG.height + CLOSED_LEG.gap),
  );
  // With room for 7, this starts true for 20 legs and false for 7. Nothing sets it back to true,
  // so legs added later render at once. While it holds, the hedge card and what follows it are
  // left out too.
  const [isOpening, setIsOpening] = useState(legs.length > legsInView);
  useEffect(() => {
    const timer = setTimeout(() => setIsOpening(false), OPENING_MS);
    return () => clearTimeout(timer);
  }, []);

  // A new card moves up while the open card above it closes: follow it until that is done
  const [addedLeg, setAddedLeg] = useState<number | null>(null);
  const keepInView = ({ nativeEvent }: LayoutChangeEvent) =>
    scrollView.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
  // Stops following after twice the animation's length, so that later layout changes don't move
  // the user's scroll position. Adding another leg meanwhile clears this timer and starts a new
  // one.
  useEffect(() => {
    if (addedLeg === null) return;
    const timer = setTimeout(() => setAddedLeg(null), 2 * DEFAULT_COLLAPSIBLE_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, [addedLeg]);

  // Set once the route's strategy is applied. The focus effect below runs again when the user
  // returns to this screen, and without this mark it would undo a strategy chosen since.
  const appliedStrategy = useRef<string>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (!strategy || appliedStrategy.current) return;
      appliedStrategy.current = strategy;
      onStrategyChange(strategy);
    }, [strategy, onStrategyChange]),
  );
  // useFocusEffect runs its effect again when the function changes, so useCallback is needed to
  // keep re-renders from sending the event again.
  useFocusEffect(useCallback(() => trackEvent('block_rfq_create_rfq_screen_open'), [trackEvent]));
  useFocusEffect(useCallback(() => setIsDiscloseIdentity(isDisclosed), [setIsDiscloseIdentity, isDisclosed]));

  // With leg 0 open, a press on leg 1 opens 1 in its place, and a press on 0 leaves none open. The
  // updater form needs no dependency, so the cards get the same function on each render.
  const toggleLeg = useCallback((index: number) => setOpenLeg((open) => (open === index ? null : index)), []);
  const addLeg = () => {
    builder.onAddLeg();
    // legs is still the list from before the call, so its length is the index of the new leg: 2
    // legs give index 2. This relies on onAddLeg appending at the end.
    setOpenLeg(legs.length);
    setAddedLeg(legs.length);
  };
  // Also runs on a press in the empty room below the cards.
  const closeAll = () => {
    setOpenLeg(null);
    setIsHedgeOpen(false);
    setIsSelectOpen(false);
  };

  return (
    <Screen
      footer={
        <CreateRFQMenuContent
          selectedMakers={params.selectedMakers ?? storedMakers}
          setIsBasisTrade={setIsBasisTrade}
          draftId={draftId}
          isAllocateTrade={isAllocateTrade}
        />
      }
    >
      <KeyboardAwareScrollView ref={scrollView} onScroll={() => setIsOpening(false)}>
        <HeaderSpacer />
        <Column space={1.5}>
          <StrategyCollapsibleSelect
            strategy={selectedStrategy}
            onStrategyChange={onStrategyChange}
            optionType={legs[0]?.optionType}
            productType={legs[0]?.productType}
            currency={builder.currency}
            isBasisTrade={isBasisTrade}
            isOpen={isSelectOpen}
            onCollapsiblePress={setIsSelectOpen}
          />
          {(isOpening ? legs.slice(0, legsInView) : legs).map((leg, index) => (
            <View key={leg.id} onLayout={index === addedLeg ? keepInView : undefined}>
              <Staggered height={CLOSED_LEG.height} size="line" isInView={index === 0}>
                <BlockRFQLegCard
                  leg={leg}
                  index={index}
                  isOpen={openLeg === index}
                  onPress={toggleLeg}
                  isCustom={isCustom}
                  coefficient={
                    builder.shouldShowTotalAmountInput
                      ? leg.amount
                      : strategyConfig?.instrumentsConfig.amountCoef[index]
                  }
                  onCopy={builder.onAddLeg}
                  onRemove={isCustom && legs.length > 1 ? builder.onRemoveLeg : undefined}
                />
              </Staggered>
            </View>
          ))}
          {!isOpening && (
            <>
              <BlockRFQHedgeLegCard isOpen={isHedgeOpen} onPress={setIsHedgeOpen} />
              <CreateBlockRFQAddLegButtons
                selectedStrategy={selectedStrategy}
                cannotAddHedge={builder.isAddHedgeDisabled}
                onAddLeg={addLeg}
                onAddHedgeLeg={builder.addHedgeLeg}
                onShowAll={closeAll}
                shouldDisplayShowAll={openLeg !== null || isHedgeOpen}
                legs={validLegs}
              />
              <CreateBlockRFQAllocateTradeSwitch isAllocateTrade={isAllocateTrade} onChange={setIsAllocateTrade} />
              {validLegs.some(({ amount }) => amount > 0) && (
                <>
                  <CreateBlockRFQGreeks />
                  <BlockRFQPostTradeImpact />
                </>
              )}
            </>
          )}
        </Column>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={closeAll}
          style={isSelectOpen ? styles.more : styles.room}
        />
      </KeyboardAwareScrollView>
    </Screen>
  );
}

// Lets the last cards scroll clear of the menu
const styles = StyleSheet.create({ room: { height: 430 }, more: { height: 550 } });
