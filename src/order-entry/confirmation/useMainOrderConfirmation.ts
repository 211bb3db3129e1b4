import { useEffect } from 'react';
import type { OrderSpecification } from '../../api-client/types/orders';
import { claimReport } from '../../errors/failureReports';
import { logFailure, useLoaded } from '../../live/useLoaded';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatAdd, floatDivide, floatSubs } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { portfolioMarginingEnabledSelector } from '../../store/selectors/userSelectors';

/** The price of the underlying, in dollars, at which an inverse option pays back its premium at expiry. */
export function getOptionBreakeven(instrument: string, currencyPrice: number | undefined): number | undefined {
  const { strike, option_type, isLinear } = ZolvantTypes.splitInstrument(instrument) ?? {};
  if (!strike || isLinear || !currencyPrice) return undefined;
  const share = (option_type === 'call' ? floatSubs : floatAdd)(1, currencyPrice);
  // A call that costs a whole coin or more never pays back
  return share > 0 ? floatDivide(Number(strike), share) : undefined;
}

/** The figures in the summary that aren't part of the order. */
export function useMainOrderConfirmation(order: OrderSpecification, currencyPrice: number | undefined) {
  const { instrument_name: instrument, type } = order;
  const portfolioMarginEnabled = useAppSelector(portfolioMarginingEnabledSelector);
  const isLiquidable =
    !portfolioMarginEnabled &&
    !ZolvantTypes.isSpotInstrument(instrument) &&
    !ZolvantTypes.isOptionInstrument(instrument);
  const isEstimated = isLiquidable && type === 'limit';

  const { value, reload } = useLoaded((client) => client.simulateTrade(order), [order], {
    failure: 'The liquidation price was not estimated',
    isPrivate: true,
    report: (failure, error) => {
      // No toast, as the summary shows "-"
      void claimReport(error);
      logFailure(failure, error);
    },
  });
  useEffect(() => {
    if (isEstimated) void reload();
  }, [isEstimated, reload]);

  return {
    isLiquidable,
    estLiqPrice: value?.position?.estLiqPrice,
    optionBreakevenValue: getOptionBreakeven(instrument, currencyPrice),
  };
}
