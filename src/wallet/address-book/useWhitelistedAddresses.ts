/*
 * Finds out which saved addresses may hold a token by asking its issuer about each address.
 * `fetchStatus` hides the differences between the two services, `getAddressStatus` turns a failure
 * into undefined, and the loader sorts the answers into whitelisted and failed addresses. The
 * lookup runs by itself when its inputs change, and callers can repeat it or ask about a single
 * address.
 */
import { useCallback } from 'react';
import { fetchJson } from '../../api-client/connection/fetchJson';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import type { WhitelistApi } from '../../config/createConfig';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { logFailure, useLoaded } from '../../live/useLoaded';
import { getCurrencySettings } from '../../model/currencies/currencySettings';

const TIMEOUT_MS = 10_000;
const BUIDL_CONTRACT = '0x7712c34205737192402172409a8f7ccef8aa2aec';

/**
 * An address in neither collection got an answer other than true, so callers can tell "not
 * allowed" from "not known".
 */
type Statuses = { whitelisted: string[]; failed: ReadonlySet<string> };

const NONE: Statuses = { whitelisted: [], failed: new Set() };

async function fetchAnswer<Answer>(base: string, path: string, query: Record<string, string>): Promise<Answer> {
  // Each path starts with a slash, so it replaces a path in `base`; only the origin is kept.
  const url = new URL(path, base);
  // Encoded, as an address with "&" or "=" could add parameters of its own
  url.search = new URLSearchParams(query).toString();
  return (await fetchJson<Answer>(url.href, TIMEOUT_MS)).body;
}

/** True if the address may hold the token; undefined for currencies without a whitelist. */
async function fetchStatus(address: string, currency: string, { usycUrl, buidlUrl }: WhitelistApi): Promise<unknown> {
  if (currency === 'USYC') {
    const query = { address, symbol: 'USYC' };
    const { data } = await fetchAnswer<{ data: { hasAccess?: unknown } }>(
      usycUrl,
      '/v1/entitlements/token_access',
      query,
    );
    // A missing answer becomes false, because undefined would be taken for a failed lookup.
    return data.hasAccess ?? false;
  }
  if (currency !== 'BUIDL') return undefined;
  const query = { token_address: BUIDL_CONTRACT, wallet_address: address };
  const [first] = await fetchAnswer<{ whitelisted: unknown }[]>(buidlUrl, '/wallet-whitelisted', query);
  // This service answers with text, so the comparison is with "true" in quotes. An empty list
  // gives false.
  return first?.whitelisted === 'true';
}

/**
 * `whitelistApi` should keep its identity between renders, as a new object makes a new
 * `getAddressStatus`, on which the loaded value depends.
 */
type Options = { addressBook: AddressBookEntryRecord[]; currency: string; whitelistApi: WhitelistApi };

/** Asks the issuers of USYC and BUIDL which addresses are whitelisted, whenever the screen gets the focus. */
export function useWhitelistedAddresses({ addressBook, currency, whitelistApi }: Options) {
  const isNeeded = Boolean(getCurrencySettings(currency).requireWhitelistedAddress) && addressBook.length > 0;

  /** Never rejects; resolves to undefined if the lookup failed. */
  const getAddressStatus = useCallback(
    (address: string) =>
      fetchStatus(address, currency, whitelistApi).catch((error) => {
        logFailure('An address was not looked up on the whitelist', error);
        return undefined;
      }),
    [currency, whitelistApi],
  );

  const {
    value = NONE,
    isLoading,
    reload,
  } = useLoaded(
    async (): Promise<Statuses> => {
      // One request per address, all at once. As `getAddressStatus` never rejects, one failure
      // doesn't discard the other answers.
      const statuses = await Promise.all(
        addressBook.map(async ({ address }) => ({ address, status: await getAddressStatus(address) })),
      );
      const addressesWith = (wanted: unknown) =>
        statuses.filter(({ status }) => status === wanted).map(({ address }) => address);
      // With the answers true, false and undefined for A, B and C, `whitelisted` is [A], `failed`
      // holds C, and B is in neither.
      return { whitelisted: addressesWith(true), failed: new Set(addressesWith(undefined)) };
    },
    [addressBook, getAddressStatus],
    { failure: 'The whitelist was not loaded', belongsTo: [getAddressStatus] },
  );
  const fetchWhitelistedAddresses = useCallback(async () => {
    // Without this check, a currency such as BTC would have its addresses listed as failed, since
    // `fetchStatus` gives undefined for it.
    if (isNeeded) await reload();
  }, [isNeeded, reload]);

  useIsomorphicEffect(() => void fetchWhitelistedAddresses(), [fetchWhitelistedAddresses]);

  return {
    whitelistedAddresses: value.whitelisted,
    whitelistedAddressesFailed: value.failed,
    isLoadingWhitelistStatus: isLoading,
    fetchWhitelistedAddresses,
    getAddressStatus,
  };
}
