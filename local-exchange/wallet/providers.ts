import type { VaspRecord } from '../../src/api-client/types/wallet.ts';
import { addressFor, isSameAddress } from './addresses.ts';

type Provider = VaspRecord & { isSubsidiary?: boolean };

/** Providers that hold addresses for their customers (VASPs). */
const providers: Provider[] = [
  { did: 'did:ethr:0x01', name: 'Northwind Exchange', website: 'https://northwind.example', jurisdictions: ['NL'] },
  { did: 'did:ethr:0x02', name: 'Harbour Custody', website: 'https://harbour.example', jurisdictions: ['SG'] },
  { did: 'did:ethr:0x03', name: 'Meridian Bank', jurisdictions: ['CH'] },
  { did: 'did:ethr:0x04', name: '', website: 'https://unnamed.example' },
  { did: 'did:ethr:0x05', name: 'Harbour Custody Asia', website: 'https://asia.harbour.example', isSubsidiary: true },
];

export const listProviders = (withSubsidiaries: boolean): VaspRecord[] =>
  providers
    .filter(({ isSubsidiary }) => withSubsidiaries || !isSubsidiary)
    .map(({ isSubsidiary: _, ...provider }) => provider);

/** An address that belongs to a provider. */
export const providerAddress = (currency: string, did: string): string => addressFor(currency, did);

export const findProvider = (currency: string, address: string): VaspRecord | undefined =>
  providers.find(({ did }) => isSameAddress(currency, providerAddress(currency, did), address));
