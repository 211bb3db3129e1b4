import type { SelectOption } from '../../design-system/select/SelectOption';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { interuserTransfersEnabledSelector } from '../../store/selectors/userSelectors';

/** "subaccount" and "feeBalance": between the user's own accounts. "otherZolvantAccount": to another user. */
export type TransferType = 'subaccount' | 'feeBalance' | 'otherZolvantAccount';

/** The kinds of transfer that the account may use. */
export function useTransferTypesOptions(): SelectOption<TransferType>[] {
  const isOtherEnabled = useAppSelector(interuserTransfersEnabledSelector);
  const options: SelectOption<TransferType>[] = [
    { value: 'subaccount', label: t('useTransfer.fundsToSubaccount') },
    { value: 'feeBalance', label: t('useTransfer.feeToSubaccount') },
  ];
  if (isOtherEnabled) options.push({ value: 'otherZolvantAccount', label: t('useTransfer.fundsToOther') });
  return options;
}
