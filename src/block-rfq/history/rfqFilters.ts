/*
 * Defines the filters of the RFQ history: their keys, their labels and the role that a creator
 * filter stands for. The keys are kept in state and compared in code, while the labels are for
 * display.
 */
import type { BlockRfqRole } from '../../api-client/types/blockRfq';
import { t } from '../../i18n/translate';

/** Whose RFQs a maker wants to see. */
export type RfqCreator = 'showAll' | 'myRfqs' | 'requested';

export type RfqHistoryFilter = 'all' | 'traded';

type Items<Key> = { key: Key; label: string }[];

/**
 * A function rather than a constant, so the labels are translated on each call and not once on
 * import.
 */
export const getRfqCreatorFilterItems = (): Items<RfqCreator> => [
  { key: 'showAll', label: t('getRfqCreatorFilterItems.showAll') },
  { key: 'myRfqs', label: t('getRfqCreatorFilterItems.myRfqs') },
  { key: 'requested', label: t('getRfqCreatorFilterItems.byOthers') },
];

export const getRfqHistoryFilterItems = (): Items<RfqHistoryFilter> => [
  { key: 'all', label: t('getRfqHistoryFilterItems.all') },
  { key: 'traded', label: t('getRfqHistoryFilterItems.traded') },
];

/** Undefined for both roles. */
export function getRoleFromCreator(creator: RfqCreator): BlockRfqRole | undefined {
  // Whoever creates an RFQ is its taker, so a maker's own RFQs are those with the taker role.
  if (creator === 'myRfqs') return 'taker';
  return creator === 'requested' ? 'maker' : undefined;
}
