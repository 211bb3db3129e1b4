/*
 * Shows one held position as a card that can be pressed or swiped, and asks the surrounding
 * `PositionSheets` for a sheet on each press. The work is split in three by how often it renders:
 * the outer component only follows whether the position exists, the face follows rights and the
 * guided tour, and the innermost part follows the prices. Moving live data outwards would render
 * the swipe actions again with each price.
 */
import { type ComponentRef, memo, useContext, useRef } from 'react';
import { View } from 'react-native';
import { OnboardingComponentIds } from '../design-system/tour/OnboardingComponentIds';
import { OnboardingProcessId } from '../design-system/tour/OnboardingProcessId';
import { useHandleOnboardingComponent } from '../design-system/tour/useHandleOnboardingComponent';
import { useOnboarding } from '../design-system/tour/useOnboarding';
import { t } from '../i18n/translate';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { positionsSelector } from '../store/selectors/userSelectors';
import { CardAction } from '../trading/cards/CardAction';
import { SwipeCard } from '../trading/cards/SwipeCard';
import { PositionFigures } from './cards/PositionFigures';
import { type PositionSheet, PositionSheetsContext } from './cards/PositionSheetsContext';
import { useClosingWays } from './cards/useClosingWays';
import { usePositionsAll } from './usePositionsAll';

interface PositionCardProps {
  /** The instrument's name */
  positionId: string;
  /** Makes the card the one that the guided tour points at */
  shouldDisplayOnboarding?: boolean;
}

/**
 * The card of a position at live prices, with its swipe actions. The `PositionSheets` around it renders its sheets.
 * Renders nothing once the position is closed.
 */
export const PositionCard = memo(function PositionCard(props: PositionCardProps) {
  // The selector yields a boolean, so changed figures of the position don't render the card again;
  // only its appearance or disappearance does.
  const isHeld = useAppSelector((state) => props.positionId in positionsSelector(state));
  return isHeld && <PositionCardFace {...props} />;
});

/**
 * Mounted only while the position is held, so its hooks and the tour's registration end with the
 * position.
 */
function PositionCardFace({ positionId: name, shouldDisplayOnboarding = false }: PositionCardProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({
    componentId: OnboardingComponentIds.POSITION_CARD,
    view,
    disabled: !shouldDisplayOnboarding,
  });
  const { isOnboardingActive, startOnboardingProcess } = useOnboarding();
  // Starts the tour only from the card that it points at. Other cards leave
  // `shouldDisplayOnboarding` false.
  useIsomorphicEffect(() => {
    if (shouldDisplayOnboarding) startOnboardingProcess(OnboardingProcessId.POSITIONS_PROCESS);
  }, [startOnboardingProcess, shouldDisplayOnboarding]);

  const openSheet = useContext(PositionSheetsContext);
  // Returns a handler for one sheet: `open('limit')` gives a function that opens the limit sheet
  // for this instrument.
  const open = (sheet: PositionSheet) => () => openSheet(name, sheet);
  const { mayCloseByLimit, mayCloseByMarket } = useClosingWays(name);
  // `collapsable={false}` keeps React Native from flattening this view away on Android, where the
  // tour would then have no native view to point at. While the tour is active, the swipe actions
  // of its card are shown without a swipe.
  return (
    <View ref={shouldDisplayOnboarding ? view : undefined} collapsable={false}>
      <SwipeCard
        testID={`position-card-${name}`}
        onPress={open('details')}
        showsActions={shouldDisplayOnboarding && isOnboardingActive}
        actions={
          <>
            <CardAction
              variant="secondary"
              icon="share"
              iconSize={24}
              aria-label={t('SharePNLDrawer.title')}
              onPress={open('share')}
            />
            {mayCloseByLimit && (
              <CardAction
                variant="secondary"
                texts={[t('PositionCard.limit'), t('PositionCard.close')]}
                onPress={open('limit')}
              />
            )}
            {mayCloseByMarket && (
              <CardAction
                variant="error"
                texts={[t('PositionCard.market'), t('PositionCard.close')]}
                onPress={open('market')}
              />
            )}
          </>
        }
      >
        <LiveFigures name={name} />
      </SwipeCard>
    </View>
  );
}

/** Renders with each price, unlike the card around it. */
function LiveFigures({ name }: { name: string }) {
  // Asks for this instrument alone, so the first entry is the position, or undefined if there is
  // none. The card then stays without figures, as it does for a name that can't be split.
  const [position] = usePositionsAll({ showAllInstruments: false, instrument: name }).positions;
  const parts = ZolvantTypes.splitInstrument(name);
  return position && parts && <PositionFigures position={position} parts={parts} />;
}
