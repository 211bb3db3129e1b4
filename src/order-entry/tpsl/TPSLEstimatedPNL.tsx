/*
 * Shows what closing the primary order through its take profit or stop loss would bring. The
 * linked order gets the direction opposite to the primary one before both go to `getEstimatedPnl`.
 * The sign of the result picks the label and colour, and the amount itself is shown without a
 * sign: -12.5 is labelled a loss of 12.5.
 */
import type { OrderSpecification } from '../../api-client/types/orders';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencyDecimals } from '../../model/currencies/getCurrencyDecimals';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { formatNonZero } from '../../model/numbers/formatNumber';
import { getEstimatedPnl } from '../processing/getEstimatedPnl';
import { getOppositeDirection, type TpslOrderSpec } from '../processing/linkOrders';

type Props = {
  primaryOrderSpec: OrderSpecification;
  orderSpec: TpslOrderSpec;
  markPrice: number | undefined;
  isActive: boolean;
};

const { success, error, lightGray, darkGray } = theme.color;

/** The estimated profit or loss when the take profit or the stop loss closes the order. */
export function TPSLEstimatedPNL({ primaryOrderSpec, orderSpec, markPrice, isActive }: Props) {
  const direction = getOppositeDirection(primaryOrderSpec.direction);
  // `||` turns NaN into 0 as well as a missing result. Zero isn't a profit, so it reads as an
  // estimated loss of 0.
  const result = getEstimatedPnl(primaryOrderSpec, { ...orderSpec, direction }, markPrice) || 0;
  const isProfit = result > 0;
  const quote = ZolvantTypes.splitInstrument(primaryOrderSpec.instrument_name)?.quote_currency ?? '';
  return (
    <Typography variant="body3" color={isActive ? lightGray[80] : darkGray[10]}>
      {`${t(isProfit ? 'TPSLEstimatedPnl.estimatedProfit' : 'TPSLEstimatedPnl.estimatedLoss')} `}
      <Typography variant="body3Bold" color={isActive ? (isProfit ? success : error)[200] : darkGray[10]}>
        {`${result ? formatNonZero(Math.abs(result), getCurrencyDecimals(quote)) : 0} ${quote}`}
      </Typography>
    </Typography>
  );
}
