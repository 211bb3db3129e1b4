import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpecification } from '../../api-client/types/orders';
import type { ConfirmationCases } from '../processing/ConfirmationCases';
import type { EstimatedMargins } from '../processing/estimatedMargins';

/** What `useProcessOrder` gives for the sheet. */
export type ProcessOrderProps = {
  isDrawerOpen: boolean;
  /** Drops the order, unless it is sent already. */
  onDrawerClose: () => void;
  confirmationType: ConfirmationCases | null;
  /** None when the step has been accepted. */
  onAccept?: () => void;
  /** As it goes out */
  orderSpec?: OrderSpecification;
  /** The latest, for what the order is compared with */
  tickerData: TickerRecord | null | undefined;
  /** None when they are unknown */
  estimatedMargins?: EstimatedMargins;
  isSending?: boolean;
};

/** Asks, step by step, whether the order is meant as it is. */
export function ProcessOrder(_props: ProcessOrderProps) {
  return null;
}
