/*
 * Turns one log entry into a striped list of labels and values. The instrument gives units and
 * decimals for prices and sizes, while balances and other money amounts use the log's currency and
 * decimals. The rows are first collected as plain props, with helpers adding the fee and id rows,
 * and then rendered in that order. Colour hooks run while the array is being built, so those calls
 * must not become conditional.
 */
import { StyleSheet } from 'react-native';
import type { SubaccountRecord } from '../../../api-client/types/account';
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { HStack } from '../../../design-system/layout/HStack';
import { usePositiveNegativeColorForNumber } from '../../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { capitalizeFirstLetter } from '../../../model/capitalizeFirstLetter';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../../model/numbers/contracts';
import { getPriceAndSizeInfo } from '../../../model/numbers/DecimalsAndSteps';
import { formatUtcTime } from '../../../trading/orders/formatUtcTime';
import { getIndexFormat } from '../../../trading/orders/getIndexFormat';
import { decimalsOf } from '../decimalsOf';
import { getSideText } from '../getSideText';
import { getTransactionSize } from '../getTransactionSize';
import { useSideTextColor } from '../useSideTextColor';
import { CashFlowValue } from './CashFlowValue';
import { CopyToClipboardComponent } from './CopyToClipboardComponent';
import { FeeChargedValue } from './FeeChargedValue';
import { FundingValue } from './FundingValue';
import { getFeeRate } from './getFeeRate';
import { prepareInfo } from './prepareInfo';
import { TransactionStripedDataRow, type TransactionStripedDataRowProps } from './TransactionStripedDataRow';

export type TransactionDetailsItemsProps = {
  transaction: TransactionLogRecord;
  /** The user's own accounts */
  accounts: readonly SubaccountRecord[];
  /** For amounts in the log's currency */
  decimals: number;
};

/**
 * The format of the index price for entries without a recognised instrument, such as a swap: 60000
 * reads "$60,000.00".
 */
const IN_DOLLARS = { unit: 'USD', decimals: 2 };

/** All figures of an entry, whatever its type. Missing ones show as "-". */
export function TransactionDetailsItems({ transaction, accounts, decimals }: TransactionDetailsItemsProps) {
  const { type, side, instrument_name, amount, currency, change, price, position } = transaction;
  // Can be empty, as not all entries concern an instrument; the code below then falls back to an
  // empty object, the log's decimals or dollars.
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  const { sizeUnit, sizeDecimals, priceUnit, priceDecimals } = getPriceAndSizeInfo(parts ?? {});
  // Some options are counted in contracts. They get an extra row with the amount in coins, for
  // example 5 contracts and a base amount of 5,000.
  const isInContracts = isAmountInContracts({ instrument: instrument_name });
  // A price finer than the usual decimals keeps its own: with 2 as usual, 0.0125 is shown with 4.
  // The mark price shares this format.
  const inPrice = { decimals: decimalsOf(price, priceDecimals), unit: priceUnit };
  const inCurrency = { decimals, unit: currency };

  // A row that doesn't apply is held as false. The conditional row calls no hook, so leaving it
  // out doesn't change the order of hooks. In the amount row the order of the spreads matters: for
  // a known instrument, sizeUnit replaces any unit that came with the size.
  const rows: (TransactionStripedDataRowProps | false)[] = [
    {
      label: t('TransactionLogDrawerInfo.typeAndSide'),
      ValueComponent: (
        <HStack space={0.5}>
          <Typography variant="body3">{capitalizeFirstLetter(type)}</Typography>
          <Typography variant="body3">/</Typography>
          <Typography variant="body3" color={useSideTextColor(side)}>
            {getSideText(side, Boolean(parts?.isSpot))}
          </Typography>
        </HStack>
      ),
    },
    {
      label: t('TransactionLogDrawerInfo.amount'),
      ...getTransactionSize(transaction, decimals),
      ...(parts && { unit: sizeUnit }),
    },
    isInContracts && {
      label: t('TransactionLogDrawerInfo.baseAmount'),
      value: amount,
      decimals: decimalsOf(amount, sizeDecimals),
      unit: parts?.base_currency,
    },
    { label: t('TransactionLogDrawerInfo.price'), value: price, ...inPrice },
    { label: t('TransactionLogDrawerInfo.date'), value: formatUtcTime(transaction.timestamp) },
    {
      label: t('TransactionLogDrawerInfo.side'),
      value: position,
      decimals: decimalsOf(position, sizeDecimals),
      unit: sizeUnit,
    },
    { label: t('TransactionLogDrawerInfo.markPrice'), value: transaction.mark_price, ...inPrice },
    {
      label: t('TransactionLogDrawerInfo.indexPrice'),
      value: transaction.index_price,
      ...(parts ? getIndexFormat(parts, transaction.index_price) : IN_DOLLARS),
    },
    {
      label: t('TransactionLogDrawerInfo.cashFlow'),
      ValueComponent: <CashFlowValue transaction={transaction} decimals={decimals} />,
    },
    {
      label: t('TransactionLogDrawerInfo.funding'),
      ValueComponent: <FundingValue transaction={transaction} decimals={decimals} />,
    },
    ...FeesGroupRows({ transaction, decimals }),
    {
      label: t('TransactionLogDrawerInfo.change'),
      value: change,
      ...inCurrency,
      color: usePositiveNegativeColorForNumber(change),
    },
    { label: t('TransactionLogDrawerInfo.balance'), value: transaction.balance, ...inCurrency },
    { label: t('TransactionLogDrawerInfo.equity'), value: transaction.equity, ...inCurrency },
    ...IdsRows({ transaction }),
    {
      label: t('TransactionLogDrawerInfo.info'),
      ValueComponent: <InfoValue transaction={transaction} accounts={accounts} />,
    },
  ];
  // Filtering comes before the second map so that the indexes of the striped rows have no gaps.
  // The labels are the React keys, so two rows must not have the same label in any language.
  return rows
    .filter((row) => row !== false)
    .map((row, index) => <TransactionStripedDataRow key={row.label} index={index} {...row} />);
}

/**
 * Called as a function and not rendered as an element, so its colour hook counts as one of
 * TransactionDetailsItems and has to run on each render.
 */
function FeesGroupRows({
  transaction,
  decimals,
}: Omit<TransactionDetailsItemsProps, 'accounts'>): TransactionStripedDataRowProps[] {
  const { instrument_name, fee_balance, currency } = transaction;
  // A number or "-". An inverse trade with a commission of 0.00000167, a price of 60000 and an
  // amount of 200 gives 0.0501, rounded to 0.05 percent.
  const feeRate = getFeeRate(transaction);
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

/**
 * The rows are there even if an entry has no ids; the value is then a dash.
 */
const IdsRows = ({ transaction }: { transaction: TransactionLogRecord }): TransactionStripedDataRowProps[] => [
  {
    label: t('TransactionLogDrawerInfo.tradeId'),
    ValueComponent: <CopyToClipboardComponent value={transaction.trade_id} />,
  },
  {
    label: t('TransactionLogDrawerInfo.orderId'),
    ValueComponent: <CopyToClipboardComponent value={transaction.order_id} />,
  },
];

/** The description of an entry, on as many lines as it needs. */
const InfoValue = ({ transaction, accounts }: Omit<TransactionDetailsItemsProps, 'decimals'>) => (
  <Typography variant="body3" ellipsizeMode="clip" style={styles.text}>
    {prepareInfo(transaction, accounts)}
  </Typography>
);

/**
 * The width limit leaves room for the label, and a longer description wraps within it.
 */
const styles = StyleSheet.create({ text: { maxWidth: '70%', textAlign: 'right' } });
