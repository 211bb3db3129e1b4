import type { OrderAdvanced } from '../../api-client/types/enums';

/** "usd" and "implv" are limit orders whose price is in dollars, or an implied volatility in percent. */
export type OptionOrderType = 'limit' | 'usd' | 'implv' | 'market_limit';

/** The unit of the price, where it isn't the option's own. */
export const getAdvanced = (orderType: OptionOrderType): OrderAdvanced | undefined =>
  orderType === 'usd' || orderType === 'implv' ? orderType : undefined;
