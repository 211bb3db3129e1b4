/*
 * Renders the menu under the maker selection: the identity switch, the draft button, the submit
 * button and the drawer that confirms a submission. The live props and the identity from the store
 * decide what the menu shows and what a draft records. Submit sends nothing itself; it copies
 * these values into local state and opens the drawer. The drawer reads only that copy, so a later
 * change to the selection or the user info does not reach an RFQ that awaits confirmation.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { Switch } from '../../design-system/buttons/Switch';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockRfqToSend } from '../../model/block-rfq/builderRecords';
import { getGCD } from '../../model/block-rfq/draftAmounts';
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';
import { useAppSelector } from '../../store/hooks';
import { blockRfqCurrentUserInfoSelector } from '../../store/selectors/blockRfqSelectors';
import { useToast } from '../../store/toasts/useToast';
import { MIN_ANONYMOUS_MAKERS } from '../builder/validation';
import { DraftStateButton } from '../drafts/DraftStateButton';
import { useBlockRfqDraftState } from '../drafts/useBlockRfqDraftState';
import { useBlockRfqDrafts } from '../drafts/useBlockRfqDrafts';
import { BlockRFQConfirmationDrawer } from './BlockRFQConfirmationDrawer';
import type { SubmittedRfq } from './SubmittedRfq';
import { useCreateBlockRfq } from './useCreateBlockRfq';

type Props = {
  rfq: BlockRfqToSend & { tradeAllocations?: BlockRfqTradeAllocation[] };
  /** The selected ones */
  makers: string[];
  /** The selection as a draft stores it */
  draftMakers: string[];
  /**
   * When true, a submission holds an empty maker list in place of the names.
   */
  areAllSelected: boolean;
  /** The user's choice; an account without an identity stays anonymous all the same */
  isDiscloseIdentity: boolean;
  onDiscloseIdentityChange: (isDiscloseIdentity: boolean) => void;
  onDraftSaved: (draftId: string) => void;
};

export function BlockRFQMakersSelectMenuContent(props: Props) {
  const { rfq, makers, draftMakers, areAllSelected, isDiscloseIdentity, onDiscloseIdentityChange, onDraftSaved } =
    props;
  const { identity } = useAppSelector(blockRfqCurrentUserInfoSelector);
  // The choice counts only together with an identity. The switch, the draft and the submission all
  // use this value, so they cannot disagree.
  const isDisclosed = isDiscloseIdentity && !!identity;
  const { showToast } = useToast();
  // Only the flag is taken from the hook here; submit stays disabled while it is true.
  const { isSending } = useCreateBlockRfq();
  const [isExplained, setIsExplained] = useState(false);
  // The copy and the open flag share one state, so a submit changes both in one step. No drawer is
  // mounted before the first submit. Dismissing it keeps the copy and only clears isConfirming, so
  // the drawer stays mounted with its content while it closes.
  const [{ submitted, isConfirming }, setSubmission] = useState<{ submitted?: SubmittedRfq; isConfirming: boolean }>({
    isConfirming: false,
  });

  const { drafts, saveDraft, canSaveDrafts } = useBlockRfqDrafts();
  // The draft takes draftMakers rather than makers, and isDisclosed rather than the raw choice, so
  // an account without an identity gets an anonymous draft even if the choice is on.
  const { draftState, isSavedDraft, setSavedDraftId } = useBlockRfqDraftState({
    draftId: rfq.draftId,
    currency: rfq.currency,
    strategy: rfq.strategy,
    validLegs: rfq.legs,
    formattedHedgeLeg: rfq.draftHedge,
    isDiscloseIdentity: isDisclosed,
    totalAmount: getGCD(rfq.legs),
    drafts,
    makers: draftMakers,
    hedgeMode: rfq.hedgeMode,
  });
  // The new id goes both to the draft state hook and to the parent, so the two refer to the same
  // draft after saving.
  const save = () => {
    const id = saveDraft(draftState);
    setSavedDraftId(id);
    onDraftSaved(id);
  };

  const submit = () => {
    // Counts the real selection, before the line below may replace it with an empty list. An
    // anonymous RFQ with exactly MIN_ANONYMOUS_MAKERS makers passes, and one fewer ends here with
    // the submission state untouched. A disclosed RFQ skips the check, so a single maker is
    // enough.
    if (!isDisclosed && makers.length < MIN_ANONYMOUS_MAKERS) {
      showToast({ variant: 'error', bottomText: t('BlockRFQMakersSelectMenuContent.makersDiscloseError') });
      return;
    }
    // An empty list stands for all makers here. It cannot be confused with an empty selection,
    // because the submit button is disabled while makers is empty.
    const chosen = { makers: areAllSelected ? [] : makers, isDiscloseIdentity: isDisclosed, takerName: identity };
    // chosen is spread last so that its values replace those of the same name in rfq, such as an
    // isDiscloseIdentity that came with the route params.
    setSubmission({ submitted: { ...rfq, ...chosen }, isConfirming: true });
  };

  const label = t('BlockRFQMakersSelectMenuContent.discloseIdentity');
  return (
    <VStack space={1.5} style={styles.content}>
      <HStack justifyContent="space-between" space={1}>
        <HStack space={1}>
          <Switch
            isSmall
            value={isDisclosed}
            ignoreExternalValue={false}
            disabled={!identity}
            onValueChange={onDiscloseIdentityChange}
            aria-label={label}
            testID="disclose"
          />
          <Pressable role="button" onPress={() => setIsExplained(true)}>
            <Typography variant="body3" isUnderlined>
              {label}
            </Typography>
          </Pressable>
        </HStack>
        {isDisclosed && (
          <Typography variant="body3" numberOfLines={1} style={styles.taker}>
            {`${t('BlockRFQMakersSelectMenuContent.taker')}: `}
            <Typography variant="body3Bold">{identity}</Typography>
          </Typography>
        )}
      </HStack>
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="body3SemiBold" numberOfLines={1} style={styles.strategy}>
          {rfq.formattedStrategyName}
        </Typography>
        <HStack space={1}>
          <DraftStateButton
            isSavedDraft={isSavedDraft}
            onSaveDraft={save}
            isSaveDraftButtonDisabled={!canSaveDrafts && !rfq.draftId}
            draftId={rfq.draftId}
          />
          <Button
            small
            typographyVariant="body3SemiBold"
            isDisabled={makers.length === 0 || isSending}
            onPress={submit}
            testID="submit-rfq"
          >
            {t('BlockRFQMakersSelectMenuContent.submitRfq')}
          </Button>
        </HStack>
      </HStack>
      <Tooltip isControlled isOpen={isExplained} onDismiss={() => setIsExplained(false)} title={label}>
        <VStack space={1}>
          <Typography variant="body3Bold">{t('BlockRFQMakersSelectMenuContent.explainer1')}</Typography>
          <Typography variant="body3" color={theme.color.lightGray[200]}>
            {t('BlockRFQMakersSelectMenuContent.explainer2')}
          </Typography>
          <Typography variant="body3" color={theme.color.lightGray[200]}>
            {t('BlockRFQMakersSelectMenuContent.explainer3')}
          </Typography>
        </VStack>
      </Tooltip>
      {submitted && (
        <BlockRFQConfirmationDrawer
          rfq={submitted}
          isOpen={isConfirming}
          onDismiss={() => setSubmission({ submitted, isConfirming: false })}
        />
      )}
    </VStack>
  );
}

/**
 * flexShrink together with numberOfLines={1} lets a long identity or strategy name be cut off
 * instead of pushing the controls out of the row.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  taker: { flexShrink: 1 },
  strategy: { flexShrink: 1, maxWidth: 140 },
});
