/*
 * Builds the props of the rows for the trade id and the order id, whose values are copied when
 * pressed. The result is an array, to be spread into a longer list of rows.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { t } from '../../../i18n/translate';
import { CopyToClipboardComponent } from './CopyToClipboardComponent';
import type { TransactionStripedDataRowProps } from './TransactionStripedDataRow';

export const IdsRows = ({ transaction }: { transaction: TransactionLogRecord }): TransactionStripedDataRowProps[] => [
  {
    label: t('TransactionLogDrawerInfo.tradeId'),
    ValueComponent: <CopyToClipboardComponent value={transaction.trade_id} />,
  },
  {
    label: t('TransactionLogDrawerInfo.orderId'),
    ValueComponent: <CopyToClipboardComponent value={transaction.order_id} />,
  },
];
