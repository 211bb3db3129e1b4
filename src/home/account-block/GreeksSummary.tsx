import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { usePositionSummaryData } from '../../positions/usePositionSummaryData';
import { AccountEquityItem } from './AccountEquityItem';

/** The sums over all positions in a currency. */
export function GreeksSummary({ currency }: { currency: string }) {
  const { delta, netDelta, gamma, vega, theta, rho } = usePositionSummaryData({
    currency,
    kind: 'ALL',
    expiry: 'ALL',
  });
  return (
    <>
      <HStack justifyContent="space-between" space={1}>
        <Typography color={theme.color.lightGray[80]}>{t('accountEquityBottomDrawer.delta')}</Typography>
        <Numbergraphy variant="body1Bold" value={[delta, netDelta]} decimals={2} />
      </HStack>
      <AccountEquityItem label={t('accountEquityBottomDrawer.gamma')} value={gamma} decimals={6} hideZero />
      <AccountEquityItem label={t('accountEquityBottomDrawer.vega')} value={vega} decimals={2} hideZero />
      <AccountEquityItem label={t('accountEquityBottomDrawer.theta')} value={theta} decimals={2} hideZero />
      <AccountEquityItem label={t('accountEquityBottomDrawer.rho')} value={rho} decimals={2} hideZero />
    </>
  );
}
