/*
 * Picks the funding figure by the type of the entry. Trades show interest_pl in brackets,
 * settlements and liquidation transfers show the total followed by interest_pl in brackets, and
 * corrections take the change from their details.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { HStack } from '../../../design-system/layout/HStack';
import { toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { ColoredAmount } from './ColoredAmount';
import { detailsOf } from './detailsOf';
import { toPlainText } from './toPlainText';

type FundingValueProps = { transaction: TransactionLogRecord; decimals: number };

/** The funding of an entry, if its type has any. */
export function FundingValue({ transaction, decimals }: FundingValueProps) {
  const { type, interest_pl, total_interest_pl } = transaction;
  // Zero becomes a dash as well: a total of 0.001 with an interest_pl of 0 reads "0.00100000(-)".
  const valueFormatter = (value: number | null | undefined) => (value ? toFixedAndRound(value, decimals) : '-');

  if (type === 'trade') {
    const text = valueFormatter(interest_pl);
    return <ColoredAmount value={interest_pl}>{interest_pl ? `(${text})` : text}</ColoredAmount>;
  }
  if (type === 'settlement' || type === 'liquidation transfer') {
    return (
      <HStack space={0.5}>
        <ColoredAmount value={total_interest_pl}>{valueFormatter(total_interest_pl)}</ColoredAmount>
        {total_interest_pl ? (
          <ColoredAmount value={interest_pl}>{`(${valueFormatter(interest_pl)})`}</ColoredAmount>
        ) : null}
      </HStack>
    );
  }
  // The change is written with all its decimals, so -0.0000005 isn't rounded to the log's
  // decimals.
  if (type === 'correction') {
    const change = toPlainText(detailsOf(transaction).interest_change);
    return <ColoredAmount value={change}>{change}</ColoredAmount>;
  }
  return <ColoredAmount value={undefined}>-</ColoredAmount>;
}
