/*
 * Turns the exchange's margin changes into a table of ready text, with one column per currency
 * pool and rows for initial margin, maintenance margin and available balance.
 */
import type { MarginModel, MarginModelChange } from '../../api-client/types/account';
import { t } from '../../i18n/translate';
import { Compare } from '../../model/instruments/Compare';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { formatNumber, formatNumberForCurrency } from '../../model/numbers/formatNumber';
import { isSegregated } from './marginModels';

/** The first cell of each row is its label. */
export type MarginTable = { headerData: string[]; rowsData: string[][] };

const CROSS = 'CROSS';

/**
 * A rate of 0.125 becomes 12.5 before it is formatted.
 */
const toPercent = (rate: number) => `${formatNumber(floatMultiply(rate, 100), 2)}%`;

/**
 * The margins under the current model (`old_state`), or under the one that the exchange was asked about (`new_state`).
 */
export function getMarginTable(
  changes: readonly MarginModelChange[],
  state: 'old_state' | 'new_state',
  askedModel: MarginModel,
  settlementCurrencies: readonly string[],
): MarginTable {
  // Names are put in upper case before they are compared, so settlementCurrencies must be in upper
  // case too. Unless the asked model is segregated, only the CROSS pool stays, even for old_state.
  const pools = changes
    .map((change) => ({ ...change[state], name: change.currency.toUpperCase() }))
    .filter(({ name }) => name === CROSS || (isSegregated(askedModel) && settlementCurrencies.includes(name)))
    .sort((a, b) => Compare.currencies(a.name, b.name));
  // Every row maps the same sorted pools, which keeps each figure under its currency.
  return {
    headerData: [`${t('PortfolioMarginScreen.type')}:`, ...pools.map(({ name }) => name)],
    rowsData: [
      ['IM:', ...pools.map(({ initial_margin_rate }) => toPercent(initial_margin_rate))],
      ['MM:', ...pools.map(({ maintenance_margin_rate }) => toPercent(maintenance_margin_rate))],
      [
        `${t('PortfolioMarginScreen.availableBalance')}:`,
        ...pools.map(({ name, available_balance }) =>
          name === CROSS
            ? `$${formatNumberForCurrency(available_balance, 'USD')}`
            : formatNumberForCurrency(available_balance, name),
        ),
      ],
    ],
  };
}
