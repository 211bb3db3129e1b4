/*
 * Shows the equity of one currency in a bottom sheet, with a header that also gets the index price
 * and a list of the figures below; the parent owns the open state and supplies all data.
 */
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import type { EquityData } from '../../model/numbers/getEquityDataFormatted';
import { AccountEquityHeader } from './AccountEquityHeader';
import { AccountEquityList } from './AccountEquityList';

interface AccountEquityBottomDrawerProps {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Also the sheet's accessible label if `fullCoinNames` has no name for it.
   */
  currency: string;
  equityData: EquityData;
  /** In US dollars */
  indexPrice: number;
}

/** All figures of the account in one currency. */
export const AccountEquityBottomDrawer = ({
  isOpen,
  onClose,
  currency,
  equityData,
  indexPrice,
}: AccountEquityBottomDrawerProps) => (
  <BottomSheet isOpen={isOpen} onDismiss={onClose} space={2} aria-label={fullCoinNames[currency] ?? currency}>
    <AccountEquityHeader currency={currency} indexPrice={indexPrice} equity={equityData} />
    <AccountEquityList equityData={equityData} currency={currency} />
  </BottomSheet>
);
