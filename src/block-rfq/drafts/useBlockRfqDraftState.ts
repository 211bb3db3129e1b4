/*
 * Builds the draft that the create screen would save and decides whether it is already stored. The
 * screen's content is put through the same conversion as on saving, and both sides are then
 * compared as text. The caller has to pass the id returned by saving to setSavedDraftId, or a new
 * draft won't count as saved.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type {
  BlockRfqHedgeMode,
  BlockRfqHedgeSpecification,
  BlockRfqValidLeg,
} from '../../model/block-rfq/builderRecords';
import { formatLegs, getTotalAmount } from '../../model/block-rfq/draftAmounts';
import type { BlockRfqDraft } from './BlockRfqDraft';

/** A text to compare drafts by, whatever the order of their fields. The currency follows from the legs. */
function contentOf({ legs, hedge, ...draft }: Omit<BlockRfqDraft, 'draftId'>): string {
  const { strategy, totalAmount, hedgeMode, makers, isDiscloseIdentity } = draft;
  // JSON writes undefined inside an array as null, so a field that is absent from storage equals
  // one that is undefined on the screen. The order of legs and makers does count.
  return JSON.stringify([
    [strategy, totalAmount, hedgeMode, makers, isDiscloseIdentity],
    legs.map(({ instrument_name, direction, amount, price }) => [instrument_name, direction, amount, price]),
    hedge && [hedge.instrument_name, hedge.direction, hedge.amount, hedge.price, hedge.expiry, hedge.currencyPair],
  ]);
}

/** The draft that the screen would save, and whether the stored draft still has the same content. */
export function useBlockRfqDraftState({
  draftId,
  currency,
  strategy,
  validLegs,
  formattedHedgeLeg,
  isDiscloseIdentity,
  totalAmount,
  drafts,
  makers = [],
  hedgeMode,
}: {
  /** The draft that the screen was opened with. */
  draftId?: string;
  currency: string;
  strategy: string;
  validLegs: BlockRfqValidLeg[];
  formattedHedgeLeg?: BlockRfqHedgeSpecification;
  isDiscloseIdentity: boolean;
  totalAmount?: number;
  drafts: readonly BlockRfqDraft[];
  makers?: string[];
  hedgeMode?: BlockRfqHedgeMode;
}) {
  const [savedDraftId, setSavedDraftId] = useState(draftId);
  // Returning to the screen, or opening it with another draft, forgets an id that was set after a
  // save.
  useFocusEffect(useCallback(() => setSavedDraftId(draftId), [draftId]));

  const hedge =
    formattedHedgeLeg && hedgeMode === 'auto' ? { ...formattedHedgeLeg, amount: 1, price: 1 } : formattedHedgeLeg;
  // The legs keep their full amounts, as saveDraft expects. Without a hedge its mode is left out
  // too, so a change of mode alone is no change of content.
  const draftState = {
    draftId,
    currency,
    strategy,
    legs: validLegs,
    makers,
    isDiscloseIdentity,
    totalAmount,
    ...(hedge && { hedge, hedgeMode }),
  };
  // A draft deleted in the meantime is not found, and the screen then counts as unsaved.
  const stored = drafts.find((draft) => draft.draftId === savedDraftId);
  // A function, so the conversion runs only when there is a stored draft to compare with.
  const getContentToStore = () =>
    contentOf({
      ...draftState,
      legs: formatLegs({ strategy, legs: validLegs }),
      totalAmount: getTotalAmount(strategy, validLegs, totalAmount),
    });
  const isSavedDraft = !!savedDraftId && !!stored && contentOf(stored) === getContentToStore();
  return { draftState, isSavedDraft, savedDraftId, setSavedDraftId };
}
