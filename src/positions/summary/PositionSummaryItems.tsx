/*
 * Lists the sums over the filtered positions: a header with title, size and profit, then striped
 * rows of figures. The filter goes to two hooks, one for the sums and one for the portfolio
 * impact, while the summary flags decide on the title, the size and some of the rows. Which rows
 * appear depends on the kind, the expiry, the currency and whether the user has portfolio margin.
 * Figures that would make no sense when added up are left out or replaced by their value.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { StripedDataRow } from '../../design-system/lists/StripedDataRow';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { toExpiryCode } from '../../model/instruments/expiryCodes';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { useAppSelector } from '../../store/hooks';
import { portfolioMarginingEnabledSelector } from '../../store/selectors/userSelectors';
import { usePortfolioImpact } from '../impact/usePortfolioImpact';
import type { PositionFilter } from '../PositionFilter';
import { usePositionSummaryData } from '../usePositionSummaryData';
import type { SummaryKind } from './usePositionSummaryDisplayState';

type PositionSummaryItemsProps = PositionFilter & SummaryKind;
/**
 * The label is also the React key of the row, so no two rows shown together may have the same one.
 */
type Row = ComponentProps<typeof StripedDataRow> & { label: string };

export function PositionSummaryItems(props: PositionSummaryItemsProps) {
  const { currency, kind, expiry, isTotalSummary, isExpirySummary } = props;
  const summary = usePositionSummaryData({ currency, kind, expiry });
  // The hook gives the best case first, while the rows below show the worst case first.
  const [bestImpact, worstImpact] = usePortfolioImpact({ currency, kind, expiry });
  const hasPortfolioMargin = useAppSelector(portfolioMarginingEnabledSelector);

  const isPerpetual = expiry === 'PERPETUAL';
  // Perpetuals are futures, so their summary shows delta and value in place of the greeks. A
  // filter for both kinds does get the greeks, unless it is for perpetuals.
  const hasGreeks = kind !== 'FUTURE' && !isPerpetual;
  // A return is shown for perpetuals and for the futures of one expiry; in other summaries it is
  // passed on as undefined, even if the sums contain one.
  const hasOneReturn = isPerpetual || (isExpirySummary && kind === 'FUTURE');
  const decimals = currency === 'USDC' ? 2 : 4;
  // `Impact` is a component of its own because its colour comes from a hook. These rows are not
  // always there, and a hook may not be called conditionally.
  const impactRow = (label: string, value: number | undefined): Row => ({
    label,
    ValueComponent: <Impact value={value} currency={currency} />,
  });

  // Rows that don't apply are `false` here and get filtered out below. Portfolio margin replaces
  // the margin rows with the two impact rows, but for USDC and USDT it removes the former without
  // adding the latter. A pair in `value` fills one row with two figures, and a pair in `decimals`
  // gives each its own precision: gamma has 5, while that of vega depends on its size.
  const rows: (Row | false)[] = [
    { label: t('PositionSummaryItems.availableBalance'), value: summary.availableBalance, unit: currency, decimals },
    { label: t('PositionSummaryItems.rsplUspl'), value: [summary.rspl, summary.uspl], decimals },
    {
      label: t('PositionSummaryItems.pnlRoi'),
      ValueComponent: (
        <PnlRoiValue
          pnl={summary.pnl}
          roi={hasOneReturn ? summary.roi : undefined}
          currency={currency}
          decimals={decimals}
        />
      ),
    },
    !hasPortfolioMargin && { label: t('PositionSummaryItems.imMm'), value: [summary.im, summary.mm], decimals },
    !hasPortfolioMargin &&
      isTotalSummary && {
        label: t('PositionSummaryItems.imMmProjected'),
        value: [summary.imProjected, summary.mmProjected],
        decimals,
      },
    ...(hasPortfolioMargin && !holdsManyCoins(currency)
      ? [
          impactRow(t('PositionSummaryItems.portfolioImpactWorstCase'), worstImpact),
          impactRow(t('PositionSummaryItems.portfolioImpactBestCase'), bestImpact),
        ]
      : []),
    ...(hasGreeks
      ? [
          { label: t('PositionSummaryItems.deltaNetDelta'), value: [summary.delta, summary.netDelta] },
          {
            label: t('PositionSummaryItems.gammaVega'),
            value: [summary.gamma, summary.vega],
            decimals: [5, getGreekDecimals(summary.vega)],
          },
          {
            label: t('PositionSummaryItems.thetaRho'),
            value: [summary.theta, summary.rho],
            decimals: [getGreekDecimals(summary.theta), getGreekDecimals(summary.rho)],
          },
        ]
      : [
          { label: t('PositionSummaryItems.delta'), value: summary.delta },
          { label: t('PositionSummaryItems.value'), value: summary.value, unit: currency, decimals },
        ]),
  ];

  // Filtering before `map` makes the indexes run without gaps, so the stripes keep alternating
  // when rows are missing. The colour hook in the header is called at every render, as hooks
  // require.
  return (
    <>
      <HStack space={1} justifyContent="space-between" style={styles.header}>
        <HStack space={1}>
          <Icon name={getCurrencyIconName(currency)} />
          <Typography variant="h6">{getTitle(props)}</Typography>
        </HStack>
        <HStack space={1}>
          {hasSize(props) && <Size {...props} amount={summary.amount} value={summary.value} />}
          <Numbergraphy
            variant="body1Bold"
            value={summary.pnl}
            unit={currency}
            decimals={decimals}
            color={usePositiveNegativeColorForNumber(summary.pnl)}
          />
        </HStack>
      </HStack>
      {rows
        .filter((row) => row !== false)
        .map((row, index) => (
          <StripedDataRow key={row.label} index={index} {...row} />
        ))}
    </>
  );
}

/** Whether positions that settle in this currency can be in different coins, whose amounts don't add up. */
const holdsManyCoins = (currency: string) => currency === 'USDC' || currency === 'USDT';

/**
 * The order of the checks matters. "PERPETUAL" and "ALL" are no dates and must be dealt with
 * before `toExpiryCode`. The total summary comes before "ALL", as it would otherwise be titled as
 * futures when the kind is not "OPTION". A code with a one-digit day, such as "5APR24", is padded
 * from 6 to 7 characters and becomes "05APR24".
 */
function getTitle({ kind, expiry, isTotalSummary, isExpiryTotalSummary }: PositionSummaryItemsProps): string {
  if (expiry === 'PERPETUAL') return t('PositionSummaryItems.perpetual');
  if (isTotalSummary) return t('PositionSummaryItems.summary');
  if (expiry === 'ALL') return t(`PositionSummaryItems.${kind === 'OPTION' ? 'optionsSummary' : 'futuresSummary'}`);
  const day = toExpiryCode(expiry).padStart('05APR24'.length, '0');
  if (isExpiryTotalSummary) return `${day} ${t('PositionSummaryItems.expiry')}`;
  return `${day} ${t(`PositionSummaryItems.${kind === 'OPTION' ? 'options' : 'future'}`)}`;
}

/** Sizes of futures and options don't add up. */
function hasSize({ currency, expiry, ...kinds }: PositionSummaryItemsProps): boolean {
  if (kinds.isOptionsTotalSummary) return !holdsManyCoins(currency);
  return kinds.isFuturesTotalSummary || kinds.isExpirySummary || expiry === 'PERPETUAL';
}

type SizeProps = PositionFilter & { amount: number | undefined; value: number | undefined };

/**
 * For USDC and USDT this shows the value in that currency, otherwise the amount. Amounts of
 * futures are in USD; those of options get no unit, but one decimal.
 */
function Size({ currency, kind, expiry, amount, value }: SizeProps) {
  const isValue = holdsManyCoins(currency);
  const amountUnit = kind === 'FUTURE' || expiry === 'PERPETUAL' ? 'USD' : undefined;
  return (
    <Numbergraphy
      variant="body1Bold"
      value={isValue ? value : amount}
      unit={isValue ? currency : amountUnit}
      decimals={kind === 'OPTION' ? 1 : 0}
    />
  );
}

/**
 * From 10 upwards, in either direction, two decimals are enough: -12.3456 is shown with 2, 9.5
 * with 4. An undefined value is handed on as it is; the 0 serves just to choose the decimals.
 */
const Impact = ({ value, currency }: { value: number | undefined; currency: string }) => (
  <Numbergraphy
    value={value}
    unit={currency}
    decimals={Math.abs(value ?? 0) >= 10 ? 2 : 4}
    color={usePositiveNegativeColorForNumber(value)}
  />
);

interface PnlRoiValueProps {
  pnl: number | undefined;
  /** Percent */
  roi: number | undefined;
  currency: string;
  decimals: number;
}

/**
 * A component of its own, so that its colour hooks don't depend on how the rows are put together.
 */
const PnlRoiValue = ({ pnl, roi, currency, decimals }: PnlRoiValueProps) => (
  <HStack>
    <Numbergraphy value={pnl} unit={currency} decimals={decimals} color={usePositiveNegativeColorForNumber(pnl)} />
    <Typography> / </Typography>
    <Numbergraphy value={roi} unit="%" decimals={1} color={usePositiveNegativeColorForNumber(roi)} />
  </HStack>
);

/**
 * On a narrow screen the size and profit wrap below the title.
 */
const styles = StyleSheet.create({ header: { flexWrap: 'wrap', paddingHorizontal: 8, paddingBottom: 8 } });
