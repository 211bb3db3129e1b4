/*
 * Labels the two columns of the transaction log. The paired names match the two lines of an entry:
 * instrument over type, and amount over equity.
 */
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';

export const TransactionListHeader = () => (
  <ListHeader withLiquidGlass>
    <ListHeaderItem text={`${t('transactionLogHeader.instrument')} / ${t('transactionLogHeader.type')}`} />
    <ListHeaderItem text={`${t('transactionLogHeader.amount')} / ${t('transactionLogHeader.equity')}`} />
  </ListHeader>
);
