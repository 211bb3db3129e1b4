import type { OrderSpecification } from '../../api-client/types/orders';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import type { EstimatedMargins } from '../processing/estimatedMargins';
import { MainOrderConfirmation } from './MainOrderConfirmation';
import { OrderPanel } from './OrderPanel';

type Props = {
  orderSpec: OrderSpecification;
  currencyPrice?: number;
  markPrice?: number;
  /** Missing if they are unknown */
  estimatedMargins?: EstimatedMargins;
};

/** Warns about an order that needs, or may need, more margin than there is. */
export function MarginsConfirmation({ orderSpec, currencyPrice, markPrice, estimatedMargins }: Props) {
  const currencyCode = ZolvantTypes.splitInstrument(orderSpec.instrument_name)?.currency;
  const portfolio = useAppSelector((state) => portfolioForCurrencySelector(state, currencyCode));
  const { margin_balance: balance, initial_margin, maintenance_margin, currency = '' } = portfolio ?? {};
  const shareOf = (margin: number | undefined) =>
    margin === undefined || !balance ? undefined : Math.round((margin / balance) * 100);
  const isOverBalance = (margin: number | undefined) =>
    margin !== undefined && balance !== undefined && margin > balance;
  const isInitialOver = isOverBalance(estimatedMargins?.initial);
  const isMaintenanceOver = isOverBalance(estimatedMargins?.maintenance);

  return (
    <>
      <Typography variant="body3">{t('MarginsConfirmation.warning1')}</Typography>
      {isInitialOver && <Typography variant="body3">{t('MarginsConfirmation.initialOverBalance')}</Typography>}
      {isMaintenanceOver && <Typography variant="body3">{t('MarginsConfirmation.maintananceOverBalance')}</Typography>}
      <OrderPanel>
        <MainOrderConfirmation orderSpec={orderSpec} currencyPrice={currencyPrice} markPrice={markPrice} />
      </OrderPanel>
      <Typography variant="body3">
        {`${t('MarginsConfirmation.currentMarginBalance')}: ${balance ?? '-'} ${currency}`}
      </Typography>
      {isInitialOver && (
        <Typography variant="body3">
          {`${t('MarginsConfirmation.currentInitialMargin')}: ${initial_margin} ${currency}`}
        </Typography>
      )}
      {isMaintenanceOver && (
        <Typography variant="body3">
          {`${t('MarginsConfirmation.currentMaintenanceMargin')}: ${maintenance_margin} ${currency}`}
        </Typography>
      )}
      <Share label={t('MarginsConfirmation.estimatedInitialMargin')} percent={shareOf(estimatedMargins?.initial)} />
      <Share label={t('MarginsConfirmation')} percent={shareOf(estimatedMargins?.maintenance)} />
    </>
  );
}

/** An estimated margin as a share of the balance. */
function Share({ label, percent }: { label: string; percent: number | undefined }) {
  const { error, attention } = theme.color;
  const color = percent === undefined || percent <= 90 ? undefined : (percent > 100 ? error : attention)[200];
  return (
    <NestedTextContainer>
      <Typography variant="body3">{`${label}: `}</Typography>
      <Typography variant="body3Bold" color={color}>{`${percent ?? '-'}%`}</Typography>
    </NestedTextContainer>
  );
}
