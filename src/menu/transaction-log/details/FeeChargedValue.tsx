/*
 * Shows the fee of an entry and, in brackets, the part of it that the fee balance paid. Transfers
 * and deposits of fee balance take their amount from the details instead of the commission.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { HStack } from '../../../design-system/layout/HStack';
import { t } from '../../../i18n/translate';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { countDecimals, floatSubs } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';
import { ColoredAmount } from './ColoredAmount';
import { detailsOf } from './detailsOf';

type FeeChargedValueProps = { transaction: TransactionLogRecord; decimals: number };

/** The fee, with the part that was paid from the fee balance. */
export function FeeChargedValue({ transaction, decimals: logDecimals }: FeeChargedValueProps) {
  const { type, instrument_name, commission, cashflow, change, profit_as_cashflow } = transaction;
  // The colour comes from the absolute amount, so it is the same for both directions, while the
  // text is formatted from the signed amount.
  if (type === 'fee_balance_transfer' || type === 'fee_deposit') {
    const amount = detailsOf(transaction).amount ?? 0;
    return (
      <ColoredAmount value={Math.abs(amount)} isInverted>
        {formatNumber(amount, logDecimals)}
      </ColoredAmount>
    );
  }
  if (!commission) return <ColoredAmount value={undefined}>-</ColoredAmount>;

  // A fee paid from the fee balance can have more decimals than the change
  const decimals = ZolvantTypes.isSpotInstrument(instrument_name)
    ? Math.max(countDecimals(change), countDecimals(commission))
    : logDecimals;
  // What the cash flow loses on its way to the change was paid by the account: 100 - 88 = 12. Of a
  // commission of 15 the fee balance then paid 3. With profit_as_cashflow the cash flow counts as
  // 0 here.
  const paidByBalance = floatSubs(profit_as_cashflow ? 0 : cashflow, change);
  const paidByFeeBalance = floatSubs(commission, paidByBalance);
  return (
    <HStack space={0.5}>
      <ColoredAmount value={commission} isInverted>
        {formatNumber(commission, decimals)}
      </ColoredAmount>
      {paidByFeeBalance > 0 && (
        <ColoredAmount value={paidByFeeBalance} isInverted>
          {`(${t('TransactionLogDrawerInfo.feeBalanceShort')}: ${formatNumber(paidByFeeBalance, decimals)})`}
        </ColoredAmount>
      )}
    </HStack>
  );
}
