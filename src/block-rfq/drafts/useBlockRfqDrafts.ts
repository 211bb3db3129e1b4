/*
 * Keeps RFQ drafts in device storage under one key per network and mirrors the readable ones in
 * state. Every change reads the stored list afresh, writes it back and then reloads the state, so
 * several screens can use the hook side by side. Damaged entries are filtered out for display but
 * carried along in each write. Gaining focus also reloads, which picks up what another screen has
 * saved.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { hasFields, isRecord, parseStored } from '../../api-client/storage/parseStored';
import { useEnvironment } from '../../config/EnvironmentContext';
import { formatLegs, getTotalAmount } from '../../model/block-rfq/draftAmounts';
import { useReportUnstored } from '../../session/useReportUnstored';
import type { BlockRfqDraft } from './BlockRfqDraft';

/**
 * Compared with the readable drafts of the current network, before the currency filter; damaged
 * entries take up no place.
 */
export const MAX_BLOCK_RFQ_DRAFTS = 5;

/**
 * A shared constant, so the memo of the filtered list is not invalidated by a new empty array at
 * each render.
 */
const NO_DRAFTS: BlockRfqDraft[] = [];

const isLeg = hasFields({ instrument_name: 'string', direction: 'string' });

/**
 * An empty list of legs passes, as does a hedge that is null or missing; a hedge that is present
 * needs the same two text fields as a leg.
 */
const isDraft = (value: unknown): value is BlockRfqDraft =>
  isRecord(value) &&
  typeof value.draftId === 'string' &&
  Array.isArray(value.legs) &&
  value.legs.every(isLeg) &&
  (!value.hedge || isLeg(value.hedge));

/** Includes damaged drafts, which no screen shows. */
const readStored = (key: string): unknown[] => parseStored(MMKVStorage.getItem(key), Array.isArray) ?? [];

const readDrafts = (key: string): BlockRfqDraft[] => readStored(key).filter(isDraft);

/**
 * Takes unknown values because the stored list may hold entries such as null, on which reading an
 * id would throw.
 */
const hasId = (value: unknown, draftId: string) => isRecord(value) && value.draftId === draftId;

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
  // The key is kept beside the drafts to tell which network they were read for.
  const [loaded, setLoaded] = useState(() => ({ key, drafts: readDrafts(key) }));

  const load = useCallback(() => setLoaded({ key, drafts: readDrafts(key) }), [key]);
  useFocusEffect(load);

  /** Changes the stored list rather than the loaded one, which another screen may have changed since. */
  const change = useCallback(
    (next: (stored: unknown[]) => unknown[]) => {
      // The reload reads storage again instead of reusing the computed list, so the state shows
      // what was really stored.
      reportUnstored(MMKVStorage.setItem(key, JSON.stringify(next(readStored(key)))));
      load();
    },
    [key, load, reportUnstored],
  );

  /** `legs` have their full amounts, not ratios. A new draft is put first, an updated one keeps its place. */
  const saveDraft = useCallback(
    ({ draftId, ...draft }: Omit<BlockRfqDraft, 'draftId'> & { draftId?: string }): string => {
      const { strategy, legs, totalAmount } = draft;
      // Replaces the whole earlier draft without merging: an update that has no hedge also removes
      // the stored one.
      const saved = {
        ...draft,
        draftId: draftId ?? shortUniqueID(),
        legs: formatLegs({ strategy, legs }),
        totalAmount: getTotalAmount(strategy, legs, totalAmount),
      };
      change((stored) =>
        draftId ? stored.map((other) => (hasId(other, draftId) ? saved : other)) : [saved, ...stored],
      );
      return saved.draftId;
    },
    [change],
  );

  const deleteDraft = useCallback(
    (draftId: string) => change((stored) => stored.filter((draft) => !hasId(draft, draftId))),
    [change],
  );

  // Right after a switch of network the state still holds the other network's drafts. They are
  // hidden until the focus effect, which runs again for the new key, has loaded the right ones.
  const all = loaded.key === key ? loaded.drafts : NO_DRAFTS;
  // The filter looks for the text anywhere in a leg's name, so BTC also finds a BTC_USDC pair.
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
