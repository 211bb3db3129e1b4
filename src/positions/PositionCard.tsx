import { type ComponentRef, createContext, memo, useCallback, useContext, useRef, useState } from 'react';
import { View } from 'react-native';
import type { AffiliateProgramInfoRecord } from '../api-client/types/records';
import { OnboardingComponentIds } from '../design-system/tour/OnboardingComponentIds';
import { OnboardingProcessId } from '../design-system/tour/OnboardingProcessId';
import { useHandleOnboardingComponent } from '../design-system/tour/useHandleOnboardingComponent';
import { useOnboarding } from '../design-system/tour/useOnboarding';
import { t } from '../i18n/translate';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { formatInstrumentName } from '../model/instruments/formatInstrumentName';
import { type InstrumentNameParts, ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAccountScopes } from '../session/useAccountScopes';
import { CardAction } from '../trading/cards/CardAction';
import { SwipeCard } from '../trading/cards/SwipeCard';
import type { ComposedPosition } from './ComposedPosition';
import { PositionFigures } from './cards/PositionFigures';
import { PositionCloseLimit } from './closing/PositionCloseLimit';
import { PositionCloseMarket } from './closing/PositionCloseMarket';
import { PositionDetailsDrawer } from './details/PositionDetailsDrawer';
import { SharePNLDrawer } from './sharing/SharePNLDrawer';
import { usePositionsAll } from './usePositionsAll';

interface PositionCardProps {
  /** The instrument's name */
  positionId: string;
  /** Without it, the details have no link to the instrument's screen */
  onGoToMarketPress?: (instrumentName: string) => void;
  affiliateProgramInfo: AffiliateProgramInfoRecord | null;
  /** Makes the card the one that the guided tour points at */
  shouldDisplayOnboarding?: boolean;
}

/** The card of a position at live prices, with its actions and sheets. Renders nothing once the position is closed. */
export const PositionCard = memo(function PositionCardWrapper({ positionId, ...props }: PositionCardProps) {
  const { positions } = usePositionsAll({ showAllInstruments: false, instrument: positionId });
  const [position] = positions;
  // Keyed, so that an open sheet never shows another position
  return position && <PositionCardFace key={position.instrument_name} position={position} {...props} />;
});

type FaceProps = Omit<PositionCardProps, 'positionId'> & { position: ComposedPosition };

type Sheet = 'details' | 'limit' | 'market' | 'share';

const PositionCardFace = memo(function PositionCardFace({
  position,
  onGoToMarketPress,
  affiliateProgramInfo,
  shouldDisplayOnboarding = false,
}: FaceProps) {
  const [sheet, setSheet] = useState<Exclude<Sheet, 'share'>>();
  // Opens above the details, which stay
  const [isSharing, setIsSharing] = useState(false);
  const open = useCallback((next: Sheet) => (next === 'share' ? setIsSharing(true) : setSheet(next)), []);
  const dismiss = (gone: typeof sheet) => () => setSheet((shown) => (shown === gone ? undefined : shown));

  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({
    componentId: OnboardingComponentIds.POSITION_CARD,
    view,
    disabled: !shouldDisplayOnboarding,
  });
  const { isOnboardingActive, startOnboardingProcess } = useOnboarding();
  useIsomorphicEffect(() => {
    if (shouldDisplayOnboarding) startOnboardingProcess(OnboardingProcessId.POSITIONS_PROCESS);
  }, [startOnboardingProcess, shouldDisplayOnboarding]);

  const { trade } = useAccountScopes();
  const { instrument_name: name } = position;
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return null;
  const mayTrade = trade.read && trade.write;
  const mayCloseByMarket = mayTrade && parts.isFuture;

  return (
    <View ref={shouldDisplayOnboarding ? view : undefined} collapsable={false}>
      <PositionContext value={position}>
        <PositionSwipeCard
          name={name}
          parts={parts}
          open={open}
          mayCloseByLimit={mayTrade}
          mayCloseByMarket={mayCloseByMarket}
          showsActions={shouldDisplayOnboarding && isOnboardingActive}
        />
      </PositionContext>
      {sheet === 'details' && (
        <PositionDetailsDrawer
          isOpen
          position={position}
          parts={parts}
          onDismiss={dismiss('details')}
          onGoToMarketPress={onGoToMarketPress}
          onLimitClosePress={mayTrade ? () => open('limit') : undefined}
          onMarketClosePress={mayCloseByMarket ? () => open('market') : undefined}
          onShareDrawerOpen={() => open('share')}
        />
      )}
      {sheet === 'limit' && <PositionCloseLimit isOpen position={position} onDismiss={dismiss('limit')} />}
      {sheet === 'market' && (
        <PositionCloseMarket isOpen position={position} onCancel={dismiss('market')} onDismiss={dismiss('market')} />
      )}
      {isSharing && (
        <SharePNLDrawer
          isOpen
          onDismiss={() => setIsSharing(false)}
          instrumentName={formatInstrumentName(name)}
          direction={position.direction}
          roi={position.return_on_investment}
          indexPrice={1}
          positionIndexPrice={position.index_price}
          totalProfitLossUsd={position.total_profit_loss_usd}
          totalProfitLoss={position.total_profit_loss}
          markPrice={position.mark_price}
          entryPrice={position.average_price}
          affiliateProgramInfo={affiliateProgramInfo}
        />
      )}
    </View>
  );
});

/** Updates the figures without the card around them, which doesn't render with each price. */
const PositionContext = createContext<ComposedPosition | null>(null);

function LiveFigures({ parts }: { parts: InstrumentNameParts }) {
  const position = useContext(PositionContext);
  return position && <PositionFigures position={position} parts={parts} />;
}

interface PositionSwipeCardProps {
  name: string;
  parts: InstrumentNameParts;
  open: (sheet: Sheet) => void;
  mayCloseByLimit: boolean;
  mayCloseByMarket: boolean;
  showsActions: boolean;
}

const PositionSwipeCard = memo(function PositionSwipeCard({
  name,
  parts,
  open,
  mayCloseByLimit,
  mayCloseByMarket,
  showsActions,
}: PositionSwipeCardProps) {
  return (
    <SwipeCard
      testID={`position-card-${name}`}
      onPress={() => open('details')}
      showsActions={showsActions}
      actions={
        <>
          <CardAction
            variant="secondary"
            icon="share"
            iconSize={24}
            aria-label={t('SharePNLDrawer.title')}
            onPress={() => open('share')}
          />
          {mayCloseByLimit && (
            <CardAction
              variant="secondary"
              texts={[t('PositionCard.limit'), t('PositionCard.close')]}
              onPress={() => open('limit')}
            />
          )}
          {mayCloseByMarket && (
            <CardAction
              variant="error"
              texts={[t('PositionCard.market'), t('PositionCard.close')]}
              onPress={() => open('market')}
            />
          )}
        </>
      }
    >
      <LiveFigures parts={parts} />
    </SwipeCard>
  );
});
