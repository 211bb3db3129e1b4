import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';

/** Empty for a recipient who isn't in the address book. */
export const TransactionDetailsName = ({ name }: { name: string }) => (
  <BottomSheetInputBase
    label={t('TransactionDetailsName.recipientName')}
    editable={false}
    value={name}
    placeholder={t('DepositScreenBottomSheet.unknownRecipient')}
    style={theme.fonts.body1Bold}
  />
);
