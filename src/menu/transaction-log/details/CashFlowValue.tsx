/*
 * Shows the cash flow of a log entry as coloured text, with session_upl and session_rpl on lines
 * of their own below it when they are not zero. The number of decimals is chosen once and then
 * shared by the three amounts.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { VStack } from '../../../design-system/layout/VStack';
import { t } from '../../../i18n/translate';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { countDecimals, toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';
import { ColoredAmount } from './ColoredAmount';

type CashFlowValueProps = { transaction: TransactionLogRecord; decimals: number };

/**
 * Spot amounts keep exactly the decimals of the cash flow, so 0.5 stays 0.5 instead of being
 * padded to the log's 8.
 */
function getDecimals({ instrument_name, currency, cashflow }: TransactionLogRecord, decimals: number): number {
  if (ZolvantTypes.isSpotInstrument(instrument_name)) return countDecimals(cashflow);
  return currency === 'USDC' ? 2 : decimals;
}

/** The cash flow of an entry, with the session profits in it. */
export function CashFlowValue({ transaction, decimals: logDecimals }: CashFlowValueProps) {
  const { cashflow, profit_as_cashflow, session_upl, session_rpl } = transaction;
  const decimals = getDecimals(transaction, logDecimals);
  // Zero is shown as a dash, just like an absent value, so a cash flow of 0 with
  // profit_as_cashflow set reads "(-)".
  const text = cashflow ? toFixedAndRound(cashflow, decimals) : '-';
  return (
    <VStack space={0.25} alignItems="flex-end">
      <ColoredAmount value={cashflow}>{profit_as_cashflow ? `(${text})` : text}</ColoredAmount>
      {session_upl ? (
        <ColoredAmount value={session_upl}>
          {`(${t('TransactionLogDrawerInfo.upl')}: ${formatNumber(session_upl, decimals)})`}
        </ColoredAmount>
      ) : null}
      {session_rpl ? (
        <ColoredAmount value={session_rpl}>
          {`(${t('TransactionLogDrawerInfo.rpl')}: ${formatNumber(session_rpl, decimals)})`}
        </ColoredAmount>
      ) : null}
    </VStack>
  );
}
