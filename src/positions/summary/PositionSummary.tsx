import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import type { PositionFilter } from '../PositionFilter';
import { PositionSummaryItems } from './PositionSummaryItems';
import { usePositionSummaryDisplayState } from './usePositionSummaryDisplayState';

interface PositionSummaryProps extends PositionFilter {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

/** The sums over the positions that pass a filter. The user can change the filter while the sheet is open. */
export function PositionSummary({ isOpen, setIsOpen, ...filter }: PositionSummaryProps) {
  const { isSummaryAvailable, ...kinds } = usePositionSummaryDisplayState(filter);
  if (!isSummaryAvailable) return null;
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={() => setIsOpen(false)}
      aria-label={t('PositionSummaryItems.summary')}
      withBackdrop={false}
    >
      <PositionSummaryItems {...filter} {...kinds} />
    </BottomSheet>
  );
}
