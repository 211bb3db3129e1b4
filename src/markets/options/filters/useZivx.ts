import { indexNameOf } from '../../../live/priceIndex';
import { useLiveData } from '../../../live/useLiveData';

const VOLATILITIES = {
  prefix: 'zolvant_volatility_index.',
  read: ({ volatility }: { volatility: number }) => volatility,
};

/** The exchange's volatility index of a currency or pair; 0 until it is known. */
export function useZivx(currencyPair: string): number {
  const index = indexNameOf(currencyPair);
  // There is no volatility index for the dollar itself
  return useLiveData(VOLATILITIES, currencyPair === 'USDC' ? [] : [index])[index] ?? 0;
}
