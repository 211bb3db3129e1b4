/*
 * Ends the form: gathers the builder's legs, the hedge values and the chosen makers, and either
 * stores them as a draft or hands them to the next screen as route params. The draft hooks get the
 * same state and decide when the save button is enabled, while the continue button follows the
 * validity passed in. Along the way, the component works out whether the RFQ is a basis trade and
 * reports it to its parent.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { t } from '../../i18n/translate';
import isBasisTrade from '../../model/block-rfq/isBasisTrade';
import { strategyHasTotalAmount } from '../../model/block-rfq/strategyConfigs';
import { formatStrategyName } from '../../model/block-rfq/strategyLabels';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { roundTypedEntry } from '../../trading/orders/typedEntry';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { useBlockRfqHedgeLegValues } from '../builder/useBlockRfqHedgeLegValues';
import { DraftStateButton } from '../drafts/DraftStateButton';
import { useBlockRfqDraftState } from '../drafts/useBlockRfqDraftState';
import { useBlockRfqDrafts } from '../drafts/useBlockRfqDrafts';

type Props = {
  isValid: boolean;
  selectedMakers: string[];
  setIsBasisTrade: (isBasisTrade: boolean) => void;
  draftId?: string;
  isAllocateTrade: boolean;
};

/** Saves the RFQ as a draft, or continues to the choice of its makers or takers. */
export function CreateRFQMenuFooter({ isValid, selectedMakers, setIsBasisTrade, draftId, isAllocateTrade }: Props) {
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const builder = useBlockRfqBuilderContext();
  const { legs, validLegs, selectedStrategy, totalAmount, currency, hedgeMode, isDiscloseIdentity } = builder;
  const { hedgeSpecification, draftHedge, isHedgeIncomplete, feeDiscount } = useBlockRfqHedgeLegValues();

  const isBasis = isBasisTrade(validLegs, hedgeSpecification, validLegs[0]?.amount ?? 0);
  // An effect, because a parent's state must not be set during render.
  useEffect(() => setIsBasisTrade(isBasis), [isBasis, setIsBasisTrade]);

  // With 3 legs of which 2 are valid this is false, as it is for a missing or zero total where the
  // strategy has one, and for a custom hedge that is incomplete.
  const { drafts, saveDraft, canSaveDrafts, isDraftValid } = useBlockRfqDrafts({
    allLegsAreValid:
      legs.length === validLegs.length &&
      (!strategyHasTotalAmount(selectedStrategy) || !!totalAmount) &&
      !(hedgeMode === 'custom' && isHedgeIncomplete),
  });
  const { draftState, isSavedDraft, savedDraftId, setSavedDraftId } = useBlockRfqDraftState({
    draftId,
    currency,
    strategy: selectedStrategy,
    validLegs,
    formattedHedgeLeg: draftHedge,
    isDiscloseIdentity,
    totalAmount,
    drafts,
    makers: selectedMakers,
    hedgeMode,
  });

  const proceed = () => {
    // In a Custom strategy at least one valid leg must be a buy. every is also true for an empty
    // list, so having no valid legs at all ends here too.
    if (selectedStrategy === 'Custom' && validLegs.every(({ direction }) => direction === 'sell')) {
      showToast({ variant: 'error', bottomText: t('CreateRFQMenuContent.oneLongLegRequired') });
      return;
    }
    // A draft opened through the route keeps its id; otherwise the id of one saved on this screen
    // is used, if there is one.
    const rfq = {
      currency,
      legs: validLegs,
      hedge: hedgeSpecification,
      draftHedge,
      hedgeMode,
      strategy: selectedStrategy,
      formattedStrategyName: formatStrategyName(selectedStrategy, legs[0]?.productType, legs[0]?.optionType),
      selectedMakers,
      isBasisTrade: isBasis,
      isDiscloseIdentity,
      draftId: draftId ?? savedDraftId,
      feeDiscount,
    };
    // The total goes only to the choice of takers.
    if (isAllocateTrade) navigation.navigate(Screens.BlockRFQSelectTakersScreen, { ...rfq, totalAmount });
    else navigation.navigate(Screens.BlockRFQSelectMakersScreen, rfq);
  };

  // A touch begins before its press fires, which gives roundTypedEntry its turn ahead of either
  // button's handler. When canSaveDrafts is false, an RFQ opened from a draft can still be saved.
  return (
    <HStack space={1} onTouchStart={roundTypedEntry}>
      <DraftStateButton
        isSavedDraft={isSavedDraft}
        onSaveDraft={() => setSavedDraftId(saveDraft(draftState))}
        isSaveDraftButtonDisabled={!isDraftValid || (!canSaveDrafts && !draftId)}
        draftId={draftId}
        style={styles.button}
      />
      <Button
        small
        typographyVariant="body3SemiBold"
        isDisabled={!isValid}
        onPress={proceed}
        style={styles.button}
        testID="rfq-continue"
      >
        {t(isAllocateTrade ? 'CreateRFQMenuFooter.selectTakers' : 'CreateRFQMenuFooter.selectMakers')}
      </Button>
    </HStack>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
