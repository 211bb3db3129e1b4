import { capitalizeFirstLetter } from '../capitalizeFirstLetter.ts';
import type { BlockRfqProductType } from './builderRecords.ts';
import { blockRfqStrategyNamesToPrefix } from './strategyNames.ts';

/** The displayed name of a strategy, which includes "Call" or "Put" if it has both variants. */
export function formatStrategyName(
  strategy: string,
  productType?: BlockRfqProductType,
  optionType: 'call' | 'put' = 'call',
): string {
  if (productType !== 'options' || !blockRfqStrategyNamesToPrefix.includes(strategy)) return strategy;
  const type = capitalizeFirstLetter(optionType);
  if (strategy === 'Single Leg') return `${type} Option`;
  if (strategy === 'Option Spread') return `${type} Spread`;
  if (strategy === 'Skinny Butterfly') return `Skinny ${type} Butterfly`;
  return `${type} ${strategy}`;
}

const PRODUCT_NAMES: Record<BlockRfqProductType, string> = { options: 'Options', futures: 'Futures', spot: 'Spot' };

/** Such as "BTC Options", "SOL-USDC Futures" and "BTC/USDC Spot". */
export function getProductTypeLabel(currency: string, productType: BlockRfqProductType, baseCurrency?: string): string {
  const family = baseCurrency ? `${baseCurrency}${productType === 'spot' ? '/' : '-'}${currency}` : currency;
  return `${family} ${PRODUCT_NAMES[productType]}`;
}

/** Formats an expiry code: 3JAN25 as "03 Jan 25". Empty for other texts. */
export function getContractDateFormatted(code: string): string {
  if (code === 'PERPETUAL') return 'Perpetual';
  const [day = '', month, year = ''] = code.match(/[\d.]+|[^\d.]+/g) ?? [];
  return month ? `${day.padStart(2, '0')} ${capitalizeFirstLetter(month)} ${year}` : '';
}
