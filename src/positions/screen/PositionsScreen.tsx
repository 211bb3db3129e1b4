/*
 * Lists the positions that match the current filter, one card each, between a top bar and a footer
 * with the filter controls. The same filter feeds the top bar, the names in the list, the summary
 * and the controls, so a change through `setInstrumentFilter` reaches all of them. The cards get
 * an instrument name and no figures, so the screen itself passes no position data down.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { Column } from '../../design-system/layout/Column';
import { Staggered } from '../../design-system/layout/Staggered';
import { LegendList } from '../../design-system/lists/LegendList';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { IconButton } from '../../design-system/press/IconButton';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { CurrencyAndExpiryFilter } from '../../trading/filters/CurrencyAndExpiryFilter';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { useOpenInstrument } from '../../trading/market-rows/useOpenInstrument';
import { PositionCard } from '../PositionCard';
import { PositionSheets } from '../PositionSheets';
import { PositionSummary } from '../summary/PositionSummary';
import { usePositionSummaryDisplayState } from '../summary/usePositionSummaryDisplayState';
import { useCurrentMargins } from '../useCurrentMargins';
import { PositionsTopBar } from './PositionsTopBar';
import { useFilteredPositionNames } from './useFilteredPositionNames';

/** px per card */
const FUTURE_HEIGHT = 108;
/**
 * Options get 20 px more than futures, and `renderCard` picks between the two by the instrument's
 * name.
 */
const OPTION_HEIGHT = 128;

/** The user's positions, with a summary for a single currency. */
export function PositionsScreen() {
  const analytics = useAnalytics();
  const { filter, setInstrumentFilter } = useInstrumentFilter();
  const { currency, kind, expiry } = filter;
  const names = useFilteredPositionNames(filter);
  const { isSummaryAvailable } = usePositionSummaryDisplayState(filter);
  // Held here because the button in the footer opens the summary, while the summary itself is
  // rendered in the body and gets the setter.
  const [isSummaryOpen, setIsSummaryOpen] = useState(false);

  const positionsCount = names.length;
  // Passes on whether there are positions and not how many, so going from 3 to 4 changes nothing
  // for the hook.
  useCurrentMargins(positionsCount > 0);
  // `useFocusEffect` runs again for a new function while the screen has the focus, so without
  // `useCallback` each render would send the event.
  useFocusEffect(
    useCallback(() => analytics.trackEvent('positions_screen_open', { positionsCount }), [analytics, positionsCount]),
  );

  return (
    <Screen
      header={<PositionsTopBar filter={filter} setInstrumentFilter={setInstrumentFilter} />}
      footer={
        <>
          {currency !== 'ALL' && (
            <IconButton
              icon="summary"
              size={28}
              withLiquidGlass
              aria-label={t('PositionSummaryItems.summary')}
              disabled={!isSummaryAvailable}
              onPress={() => setIsSummaryOpen(true)}
              style={styles.summary}
              testID="positions-summary"
            />
          )}
          <BottomFilterContainer>
            <Staggered height={36}>
              <CurrencyAndExpiryFilter filter={filter} setInstrumentFilter={setInstrumentFilter} />
            </Staggered>
          </BottomFilterContainer>
        </>
      }
    >
      <PositionCards names={names} />
      <PositionSummary
        currency={currency}
        kind={kind}
        expiry={expiry}
        isOpen={isSummaryOpen}
        setIsOpen={setIsSummaryOpen}
      />
    </Screen>
  );
}

function PositionCards({ names }: { names: string[] }) {
  const openInstrument = useOpenInstrument();
  // Tells the list how the load is going, as empty `names` alone could also mean that nothing
  // matches the filter.
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchPositions'));
  return (
    <PositionSheets onGoToMarketPress={openInstrument}>
      <LegendList
        data={names}
        keyExtractor={keyOf}
        renderItem={renderCard}
        ItemSeparatorComponent={Gap}
        status={status}
        refreshControl={<PullToRefresh isUnderHeader />}
      />
    </PositionSheets>
  );
}

/**
 * Defined outside the component, so that the list gets the same function on every render. Only the
 * first card is told to display the onboarding.
 */
const renderCard = ({ item, index }: { item: string; index: number }) => (
  <Column>
    {/* Keyed, as the list reuses its rows, and another position must not appear swiped open */}
    <Staggered key={item} size="card" height={ZolvantTypes.isOptionInstrument(item) ? OPTION_HEIGHT : FUTURE_HEIGHT}>
      <PositionCard positionId={item} shouldDisplayOnboarding={index === 0} />
    </Staggered>
  </Column>
);

const keyOf = (name: string) => name;
/**
 * A component created during a render would be a new type each time, and React would mount all the
 * gaps again.
 */
const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  gap: { height: 8 },
  summary: { position: 'absolute', right: 20, bottom: 72 },
});
