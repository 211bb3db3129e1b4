/*
 * Builds the props of the rows for fee rate, charged fee and fee balance. It returns an array
 * instead of an element and calls a colour hook, so it has to be called as a function while a
 * component renders, and on each of its renders.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { usePositiveNegativeColorForNumber } from '../../../design-system/numbers/usePositiveNegativeColorForNumber';
import { t } from '../../../i18n/translate';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { FeeChargedValue } from './FeeChargedValue';
import { getFeeRate } from './getFeeRate';
import type { TransactionStripedDataRowProps } from './TransactionStripedDataRow';

type FeesGroupRowsProps = { transaction: TransactionLogRecord; decimals: number };

export function FeesGroupRows({ transaction, decimals }: FeesGroupRowsProps): TransactionStripedDataRowProps[] {
  const { instrument_name, fee_balance, currency } = transaction;
  const feeRate = getFeeRate(transaction);
  // Option rates are in coins per coin, so they carry no percent sign. The rate was already
  // rounded by getFeeRate, hence no decimals are given for it.
  return [
    {
      label: t('TransactionLogDrawerInfo.feeRate'),
      value: feeRate,
      decimals: null,
      unit: ZolvantTypes.isOptionInstrument(instrument_name) ? undefined : '%',
      color: usePositiveNegativeColorForNumber(feeRate, true),
    },
    {
      label: t('TransactionLogDrawerInfo.feeCharged'),
      ValueComponent: <FeeChargedValue transaction={transaction} decimals={decimals} />,
    },
    { label: t('TransactionLogDrawerInfo.feeBalance'), value: fee_balance, decimals, unit: currency },
  ];
}
