/*
 * Renders the rows for a currency's greeks from a single position summary. Delta and net delta
 * share a row as a pair, gamma has a fixed 6 decimals, and the remaining greeks pick their
 * decimals by their own value. Except in the delta row, a zero appears as "-".
 */
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { usePositionSummaryData } from '../../positions/usePositionSummaryData';
import { AccountEquityItem } from './AccountEquityItem';

/**
 * The order here is the order of the rows. "as const" keeps the literal types, so that each name
 * can serve both as a key of the summary and as the end of a translation key.
 */
const IN_DOLLARS = ['vega', 'theta', 'rho'] as const;

/** The greeks of all positions in a currency, added up. */
export function GreeksSummary({ currency }: { currency: string }) {
  // "ALL" for both filters, so neither the kind nor the expiry narrows the positions down.
  const summary = usePositionSummaryData({ currency, kind: 'ALL', expiry: 'ALL' });
  const { delta, netDelta, gamma } = summary;
  return (
    <>
      <HStack justifyContent="space-between" space={1}>
        <Typography color={theme.color.lightGray[80]}>{t('accountEquityBottomDrawer.delta')}</Typography>
        <Numbergraphy variant="body1Bold" value={[delta, netDelta]} decimals={2} />
      </HStack>
      <AccountEquityItem label={t('accountEquityBottomDrawer.gamma')} value={gamma} decimals={6} hideZero />
      {IN_DOLLARS.map((name) => (
        <AccountEquityItem
          key={name}
          label={t(`accountEquityBottomDrawer.${name}`)}
          value={summary[name]}
          decimals={getGreekDecimals(summary[name])}
          hideZero
        />
      ))}
    </>
  );
}
