import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { AccountSummaryRecord } from '../../api-client/types/account';
import type { OrderSpecification } from '../../api-client/types/orders';
import { claimReport } from '../../errors/failureReports';
import { withTimeout } from '../../live/withTimeout';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import type { AppStore } from '../../store/store';

const ESTIMATE_TIMEOUT_MS = 2_000;

/** The margins that the currency's portfolio needs after the order. */
export type EstimatedMargins = { initial: number; maintenance: number };

type Order = {
  zolvantClient: ZolvantClient;
  isPortfolioMarginingEnabled: boolean;
  currency: string;
  orderSpec: OrderSpecification;
};

/** Without portfolio margining nothing is estimated, and both are 0. */
export async function getEstimatedMargins(order: Order): Promise<EstimatedMargins> {
  const { zolvantClient, isPortfolioMarginingEnabled, currency, orderSpec } = order;
  if (!isPortfolioMarginingEnabled) return { initial: 0, maintenance: 0 };
  const { instrument_name, direction, amount = 0 } = orderSpec;
  const { initial_margin, maintenance_margin } = await zolvantClient.simulatePortfolio({
    add_positions: true,
    currency,
    simulated_positions: { [instrument_name]: direction === 'sell' ? -amount : amount },
  });
  return { initial: initial_margin, maintenance: maintenance_margin };
}

/** Whether the order raises a margin above the balance. An order that lowers both margins never does. */
export function hasMarginShortfall(
  { initial, maintenance }: EstimatedMargins,
  portfolio: Pick<AccountSummaryRecord, 'margin_balance' | 'initial_margin' | 'maintenance_margin'>,
): boolean {
  const { margin_balance, initial_margin, maintenance_margin } = portfolio;
  const isAboveBalance = margin_balance !== 0 && (initial > margin_balance || maintenance > margin_balance);
  return isAboveBalance && (initial > initial_margin || maintenance > maintenance_margin);
}

/** The estimated margins, and whether the user has to confirm them. They do if the margins are unknown. */
export async function checkMargins(
  zolvantClient: ZolvantClient,
  store: AppStore,
  orderSpec: OrderSpecification,
): Promise<{ isDue: boolean; estimatedMargins?: EstimatedMargins }> {
  const { instrument_name: name } = orderSpec;
  const currency = ZolvantTypes.splitInstrument(name)?.currency ?? '';
  const portfolio = portfolioForCurrencySelector(store.getState(), currency);
  const isPortfolioMarginingEnabled = portfolio?.portfolio_margining_enabled === true;
  if (!isPortfolioMarginingEnabled || ZolvantTypes.isComboInstrument(name)) return { isDue: false };

  let estimatedMargins: EstimatedMargins | undefined;
  const estimate = async () => {
    estimatedMargins = await getEstimatedMargins({ zolvantClient, isPortfolioMarginingEnabled, currency, orderSpec });
  };
  // No toast, as the confirmation shows that there is no estimate
  await withTimeout(ESTIMATE_TIMEOUT_MS, estimate().catch(claimReport));
  return { isDue: !estimatedMargins || hasMarginShortfall(estimatedMargins, portfolio), estimatedMargins };
}
