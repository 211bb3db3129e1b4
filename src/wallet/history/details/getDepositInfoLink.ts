import { getCurrencySettings } from '../../../model/currencies/currencySettings';

/** The transaction's page in a blockchain explorer. Undefined for currencies that are on no blockchain. */
export function getDepositInfoLink(
  transactionId: string,
  currency: string,
  domain: string,
  isTestnet: boolean,
): string | undefined {
  if (isTestnet) return `https://${domain}/zolcoin/${currency}/transaction/${encodeURIComponent(transactionId)}`;
  return getCurrencySettings(currency).links?.getDepositInfo(transactionId);
}
