import { getCurrencySettings } from '../../model/currencies/currencySettings';

const SMALL_MINIMUM = ['BTC', 'ETH'];
const SLOW = ['ETH', 'USDC'];

/** The most test coins that one user should take. */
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
    /** How many the exchange waits for before it credits a deposit. */
    confirmationsAmount: SLOW.includes(currency) ? 12 : 1,
    networkName: isERC20 ? 'Ethereum' : networkName,
    testCoinLimit: TEST_COIN_LIMITS[currency],
  };
}
