import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';

type TransactionDetailsSourceDestinationProps = {
  /** Missing if the exchange doesn't tell */
  name: string | null | undefined;
  type: 'source' | 'destination';
};

/** The sender or the recipient of a transfer. */
export const TransactionDetailsSourceDestination = ({ name, type }: TransactionDetailsSourceDestinationProps) => (
  <BottomSheetInputBase
    label={t(type === 'source' ? 'TransferScreenBottomSheet.source' : 'TransferScreenBottomSheet.destination')}
    editable={false}
    value={name ?? ''}
    placeholder={t('TransferScreenBottomSheet.unknown')}
    style={{ color: theme.color.lightGray[80] }}
    testID={`transfer-details.${type}`}
  />
);
