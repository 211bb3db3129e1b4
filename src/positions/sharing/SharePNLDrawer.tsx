import type { PositionRecord } from '../../api-client/types/orders';
import type { AffiliateProgramInfoRecord } from '../../api-client/types/records';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';

/** The result that the picture shows. */
export type SharedResult = {
  /** As `formatInstrumentName` gives it */
  instrumentName: string;
  direction: PositionRecord['direction'];
  /** Return on investment in percent */
  roi: number;
  /** In the settlement currency */
  totalProfitLoss: number;
  /** Counts for inverse options only */
  totalProfitLossUsd: number;
  /** Turns the profit of linear instruments into dollars */
  indexPrice: number;
  /** Turns the profit of inverse futures into dollars */
  positionIndexPrice: number;
  markPrice: number;
  entryPrice: number;
};

interface SharePNLDrawerProps extends SharedResult, Omit<BottomSheetProps, 'title' | 'children'> {
  affiliateProgramInfo: AffiliateProgramInfoRecord | null;
}

export const SharePNLDrawer = ({ isOpen, onDismiss }: SharePNLDrawerProps) => (
  <BottomSheet isOpen={isOpen} onDismiss={onDismiss} title={t('SharePNLDrawer.title')} />
);
