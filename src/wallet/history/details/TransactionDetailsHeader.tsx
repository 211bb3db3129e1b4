/*
 * Heads the details with a title, a time, a status and, for transfers, a direction. Transfers of
 * fee balance arrive with the type "transfer" but are told apart by the record itself, which
 * changes their title, the source of their time and the way their direction is found. Deposits and
 * withdrawals get a button that opens the transaction in an explorer instead of a direction.
 */
import { useEnvironment } from '../../../config/EnvironmentContext';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { IconButton } from '../../../design-system/press/IconButton';
import { Badge } from '../../../design-system/status/Badge';
import { Typography } from '../../../design-system/text/Typography';
import type { MessageId } from '../../../i18n/messages/en';
import { t } from '../../../i18n/translate';
import { capitalizeFirstLetter } from '../../../model/capitalizeFirstLetter';
import { openLink } from '../../../platform/links/links';
import { formatUtcTime } from '../../../trading/orders/formatUtcTime';
import { StatusBadge } from '../../StatusBadge';
import { isFeeTransferType, isTransactionLogInfoType, isTransferType, type WalletRecord } from '../../transactionKinds';
import { getDepositInfoLink } from './getDepositInfoLink';

type TransactionDetailsHeaderProps = {
  transaction: WalletRecord;
  currency: string;
  /** "transfer" also covers transfers of fee balance */
  type: 'deposit' | 'withdrawal' | 'transfer';
};

/**
 * The sheet builds its accessibility label from the same message names, as the type followed by
 * "Details", so a renamed message must change in both places.
 */
const TITLES = {
  deposit: 'TransactionDetailsHeader.depositDetails',
  withdrawal: 'TransactionDetailsHeader.withdrawalDetails',
  transfer: 'TransactionDetailsHeader.transferDetails',
} satisfies Record<string, MessageId>;

/**
 * Undefined means that no badge is drawn, as for deposits and withdrawals. Plain transfers carry
 * their direction, while a fee transfer's follows from the sign of its amount.
 */
function directionOf(transaction: WalletRecord): string | undefined {
  if (isTransferType(transaction)) return capitalizeFirstLetter(transaction.direction);
  if (!isFeeTransferType(transaction)) return undefined;
  const { info } = transaction;
  if (!isTransactionLogInfoType(info)) return '';
  // An amount of 0.5 is income; -0.5, 0 and a missing amount are payments.
  const isIncome = (info.amount ?? 0) > 0;
  return capitalizeFirstLetter(t(isIncome ? 'TransactionDetailsHeader.income' : 'TransactionDetailsHeader.payment'));
}

/** The kind of a transaction, the time of its last update, and its status. */
export function TransactionDetailsHeader({ transaction, currency, type }: TransactionDetailsHeaderProps) {
  const { domain, isTestnet } = useEnvironment();
  const isFeeTransfer = isFeeTransferType(transaction);
  const direction = directionOf(transaction);

  // Does nothing if there is no link, as for a currency whose settings have none outside the
  // testnet.
  const openExplorer = () => {
    // Some kinds of records have no transaction id, hence the check for the property before it is
    // read. A record whose id is not set yet falls back to an empty one.
    const id = ('transaction_id' in transaction && transaction.transaction_id) || '';
    const link = getDepositInfoLink(id, currency, domain, isTestnet);
    if (link) void openLink(link);
  };

  return (
    <VStack space={1}>
      <Typography variant="h5">
        {t(isFeeTransfer ? 'TransactionDetailsHeader.feeTransferDetails' : TITLES[type])}
      </Typography>
      <HStack justifyContent="space-between">
        <HStack space={1}>
          <Typography variant="body3">
            {formatUtcTime(isFeeTransfer ? transaction.timestamp : transaction.updated_timestamp)}
          </Typography>
          <StatusBadge transaction={transaction} isDeposit={type === 'deposit'} />
          {direction !== undefined && <Badge label={direction} />}
        </HStack>
        {type !== 'transfer' && (
          <IconButton
            icon="redirect"
            touchHeight={48}
            biggerHitbox
            aria-label={t('TransactionDetailsHeader.explorer')}
            onPress={openExplorer}
            testID="transaction-explorer"
          />
        )}
      </HStack>
    </VStack>
  );
}
