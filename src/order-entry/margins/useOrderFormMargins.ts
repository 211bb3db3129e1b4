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

/** What the exchange estimates for the order; undefined while it is unknown. Without an amount there is no margin. */
export function useOrderFormMargins({ instrument, orderAmount, orderPrice }: Order): OrderFormMargins | undefined {
  const mayTrade = useAppSelector((state) => isLoggedInSelector(state) && userTradeRightsSelector(state).write);
  const parts = ZolvantTypes.splitInstrument(instrument);
  const isInDollars = parts?.orderCurrency === 'USD';
  const amount = (isInDollars ? roundWithStepBase(orderAmount || 0, 1) : orderAmount) || 0;
  const price = orderPrice || 0;
  // What a combo buys and sells may be worth the same
  const hasPrice = price !== 0 || (orderPrice === 0 && !!parts?.isCombo);

  const { value, error, reload } = useLoaded(
    (client) => client.getMargins({ instrument_name: instrument, amount, price }),
    [instrument, amount, price],
    {
      failure: 'The margins were not estimated',
      isPrivate: true,
      // A new market price changes little, a new amount all
      belongsTo: [instrument, amount],
      report: (failure, reason) => {
        // The form shows that there are none
        void claimReport(reason);
        logFailure(failure, reason);
      },
    },
  );

  const [request] = useState(() => throttle((run: () => void) => run(), INTERVAL_MS));
  useIsomorphicEffect(() => {
    // The first one waits, too: until then the form may still fill in its figures
    request(() => {});
    return request.cancel;
  }, [request]);
  useIsomorphicEffect(() => {
    if (mayTrade && amount && hasPrice) request(() => void reload());
  }, [request, reload, mayTrade, amount, hasPrice]);

  if (!mayTrade || !amount) return NONE;
  return hasPrice && !error ? value : undefined;
}
