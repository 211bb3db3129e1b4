import { getCurrencySettings } from '../../model/currencies/currencySettings';

const SMALL_MINIMUM = ['BTC', 'ETH'];
const SLOW = ['ETH', 'USDC'];

/** How many test coins one user should take at most. */
const TEST_COIN_LIMITS: Partial<Record<string, string>> = {
  BTC: '10',
  ETH: '100',
  SOL: '100',
  USDC: '100,000',
  USDT: '100,000',
};

export function getDepositRules(currency: string) {
  const { isERC20, networkName = '' } = getCurrencySettings(currency);
  return {
    minAmount: SMALL_MINIMUM.includes(currency) ? 0.001 : 0.01,
    /** The number of blockchain confirmations after which the exchange credits a deposit. */
    confirmationsAmount: SLOW.includes(currency) ? 12 : 1,
    networkName: isERC20 ? 'Ethereum' : networkName,
    testCoinLimit: TEST_COIN_LIMITS[currency],
  };
}
