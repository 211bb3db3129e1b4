/*
 * Supplies a callback that takes an earlier RFQ, checks its legs for expiry and then moves to the
 * create screen. The check warns but does not block: the RFQ is handed over whole either way,
 * expired legs included.
 */
import { useCallback } from 'react';
import { t } from '../../i18n/translate';
import type { BlockRfqInitialStrategy } from '../../model/block-rfq/builderRecords';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { getAreLegsExpired } from '../builder/initialStrategy';

type EarlierRfq = {
  initialStrategy: BlockRfqInitialStrategy;
  initialCurrency: string;
  selectedMakers?: string[];
  draftId?: string;
};

/** Opens the create screen with an earlier RFQ, and shows a toast if parts of it have expired. */
export function useReopenRfq(): (rfq: EarlierRfq) => void {
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  return useCallback(
    (rfq) => {
      if (getAreLegsExpired(rfq.initialStrategy)) {
        showToast({ variant: 'error', bottomText: t('BlockRFQHistoryDrawerFooter.legsExpired') });
      }
      // Runs after the toast as well, since the branch above does not return.
      navigation.navigate(Screens.CreateBlockRFQScreen, rfq);
    },
    [navigation, showToast],
  );
}
