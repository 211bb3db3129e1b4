import { useState } from 'react';
import { claimReport } from '../../errors/failureReports';
import { throttle } from '../../live/throttle';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { logFailure, useLoaded } from '../../live/useLoaded';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector, userTradeRightsSelector } from '../../store/selectors/userSelectors';

const INTERVAL_MS = 2000;

/** The margins that a buy and a sell would need. */
export type OrderFormMargins = { buy: number; sell: number };

const NONE: OrderFormMargins = { buy: 0, sell: 0 };

type Order = { instrument: string; orderAmount: number; orderPrice: number | null | undefined };

/** The margins that the exchange estimates for the order; undefined while they are unknown, 0 without an amount. */
export function useOrderFormMargins({ instrument, orderAmount, orderPrice }: Order): OrderFormMargins | undefined {
  const mayTrade = useAppSelector((state) => isLoggedInSelector(state) && userTradeRightsSelector(state).write);
  const parts = ZolvantTypes.splitInstrument(instrument);
  const isInDollars = parts?.orderCurrency === 'USD';
  const amount = (isInDollars ? roundWithStepBase(orderAmount || 0, 1) : orderAmount) || 0;
  const price = orderPrice || 0;
  // The legs of a combo may be worth the same
  const hasPrice = price !== 0 || (orderPrice === 0 && !!parts?.isCombo);

  const { value, error, reload } = useLoaded(
    (client) => client.getMargins({ instrument_name: instrument, amount, price }),
    [instrument, amount, price],
    {
      failure: 'The margins were not estimated',
      isPrivate: true,
      // The last margins stay during a change of the price, which matters little, but not of the amount
      belongsTo: [instrument, amount],
      report: (failure, reason) => {
        // No toast, as the form shows "-"
        void claimReport(reason);
        logFailure(failure, reason);
      },
    },
  );

  const [request] = useState(() => throttle((run: () => void) => run(), INTERVAL_MS));
  useIsomorphicEffect(() => {
    // Starts the interval, so that the first request waits until the form has filled its fields
    request(() => {});
    return request.cancel;
  }, [request]);
  useIsomorphicEffect(() => {
    if (mayTrade && amount && hasPrice) request(() => void reload());
  }, [request, reload, mayTrade, amount, hasPrice]);

  if (!mayTrade || !amount) return NONE;
  return hasPrice && !error ? value : undefined;
}
