import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { isRecord, parseStored } from '../../api-client/storage/parseStored';
import { useEnvironment } from '../../config/EnvironmentContext';
import { formatLegs, getTotalAmount } from '../../model/block-rfq/draftAmounts';
import { useReportUnstored } from '../../session/useReportUnstored';
import type { BlockRfqDraft } from './BlockRfqDraft';

export const MAX_BLOCK_RFQ_DRAFTS = 5;

const NO_DRAFTS: BlockRfqDraft[] = [];

const isDraft = (value: unknown) => isRecord(value) && typeof value.draftId === 'string' && Array.isArray(value.legs);

const readDrafts = (key: string): BlockRfqDraft[] =>
  parseStored<BlockRfqDraft[]>(MMKVStorage.getItem(key), (value) => Array.isArray(value) && value.every(isDraft)) ??
  NO_DRAFTS;

/** The drafts of the current network, newest first; optionally only those with a leg in one currency. */
export function useBlockRfqDrafts({
  currencyFilter = 'all',
  allLegsAreValid = false,
}: {
  currencyFilter?: string;
  allLegsAreValid?: boolean;
} = {}) {
  const key = useEnvironment().isTestnet ? 'blockRfqDrafts-testnet' : 'blockRfqDrafts-mainnet';
  const reportUnstored = useReportUnstored();
  const [loaded, setLoaded] = useState(() => ({ key, drafts: readDrafts(key) }));

  const load = useCallback(() => setLoaded({ key, drafts: readDrafts(key) }), [key]);
  useFocusEffect(load);

  /** Changes the stored list rather than the loaded one, which another screen may have changed since. */
  const change = useCallback(
    (next: (drafts: BlockRfqDraft[]) => BlockRfqDraft[]) => {
      reportUnstored(MMKVStorage.setItem(key, JSON.stringify(next(readDrafts(key)))));
      load();
    },
    [key, load, reportUnstored],
  );

  /** `legs` have their full amounts, not ratios. A new draft is put first, an updated one keeps its place. */
  const saveDraft = useCallback(
    ({ draftId, ...draft }: Omit<BlockRfqDraft, 'draftId'> & { draftId?: string }): string => {
      const { strategy, legs, totalAmount } = draft;
      const saved = {
        ...draft,
        draftId: draftId ?? shortUniqueID(),
        legs: formatLegs({ strategy, legs }),
        totalAmount: getTotalAmount(strategy, legs, totalAmount),
      };
      change((drafts) =>
        draftId ? drafts.map((other) => (other.draftId === draftId ? saved : other)) : [saved, ...drafts],
      );
      return saved.draftId;
    },
    [change],
  );

  const deleteDraft = useCallback(
    (draftId: string) => change((drafts) => drafts.filter((draft) => draft.draftId !== draftId)),
    [change],
  );

  const all = loaded.key === key ? loaded.drafts : NO_DRAFTS;
  const drafts = useMemo(
    () =>
      currencyFilter === 'all'
        ? all
        : all.filter(({ legs }) => legs.some((leg) => leg.instrument_name.includes(currencyFilter))),
    [all, currencyFilter],
  );
  return {
    drafts,
    saveDraft,
    deleteDraft,
    isDraftValid: allLegsAreValid,
    canSaveDrafts: all.length < MAX_BLOCK_RFQ_DRAFTS,
  };
}
