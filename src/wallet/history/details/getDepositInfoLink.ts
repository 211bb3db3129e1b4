import { getCurrencySettings } from '../../../model/currencies/currencySettings';

/** The page of a blockchain's explorer that shows a transaction. None for money that is on no blockchain. */
export function getDepositInfoLink(
  transactionId: string,
  currency: string,
  domain: string,
  isTestnet: boolean,
): string | undefined {
  if (isTestnet) return `https://${domain}/zolcoin/${currency}/transaction/${encodeURIComponent(transactionId)}`;
  return getCurrencySettings(currency).links?.getDepositInfo(transactionId);
}
