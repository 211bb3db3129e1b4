import { addressFor, isSameAddress } from '../wallet/addresses.ts';
import type { Service } from './Service.ts';

/** The only address that the issuers of USYC and BUIDL have whitelisted. */
export const WHITELISTED_ADDRESS = addressFor('USYC', 'whitelisted');

const isWhitelisted = (address: string | null) => isSameAddress('USYC', address ?? '', WHITELISTED_ADDRESS);

export const usyc: Service = (_, query) => ({ data: { hasAccess: isWhitelisted(query.get('address')) } });

export const buidl: Service = (_, query) =>
  isWhitelisted(query.get('wallet_address')) ? [{ whitelisted: 'true' }] : [];
