import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';

/** The recipient's name; empty if the address is not in the address book. */
export const TransactionDetailsName = ({ name }: { name: string }) => (
  <BottomSheetInputBase
    label={t('TransactionDetailsName.recipientName')}
    editable={false}
    value={name}
    placeholder={t('DepositScreenBottomSheet.unknownRecipient')}
    style={theme.fonts.body1Bold}
  />
);
