/*
 * Checks the whitelist hook against a local exchange that also plays the issuers' services. One
 * test makes a lookup fail and then recover, for each issuer; the other shows that a currency
 * without a whitelist sends nothing.
 */
import { renderHook } from '@testing-library/react';
import { WHITELISTED_ADDRESS } from '../../../local-exchange/services/whitelists';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { createTestApp } from '../../testing/createTestApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useWhitelistedAddresses } from './useWhitelistedAddresses';

// If it weren't encoded, the second address would query the first one
const addresses = [WHITELISTED_ADDRESS, `${WHITELISTED_ADDRESS}&x`, '0x1'];
/**
 * The hook reads only `address` from an entry, hence the cast.
 */
const addressBook = addresses.map((address) => ({ address }) as AddressBookEntryRecord);

test.each([
  ['USYC', 'usyc'],
  ['BUIDL', 'buidl'],
])('the issuer of %s says which addresses may hold it', async (currency, service) => {
  const { control, url } = await startTestExchange();
  // The path in `usycUrl` must not matter, because the hook's own path starts with a slash and
  // replaces it.
  const whitelistApi = { usycUrl: `${url}/any/path`, buidlUrl: url };
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Fails one of the three lookups. The other two still give an answer, so the failed set has
  // exactly one address until the reload.
  control.addFault({ method: service, error: { code: 1, message: 'down' }, once: true });

  const { result } = renderHook(
    () => useWhitelistedAddresses({ addressBook, currency, whitelistApi }),
    createTestApp(),
  );
  await until(() => result.current.whitelistedAddressesFailed.size === 1);
  await result.current.fetchWhitelistedAddresses();
  await until(() => result.current.whitelistedAddressesFailed.size === 0);
  expect(result.current.whitelistedAddresses).toEqual([WHITELISTED_ADDRESS]);
  jest.restoreAllMocks();
});

test('currencies without a whitelist cause no lookup', async () => {
  const { control, url } = await startTestExchange();
  const whitelistApi = { usycUrl: url, buidlUrl: url };
  const options = { addressBook, currency: 'BTC', whitelistApi };
  const { result } = renderHook(() => useWhitelistedAddresses(options), createTestApp());
  await result.current.fetchWhitelistedAddresses();
  // Undefined stands for "no whitelist" here, not for a failed lookup.
  expect(await result.current.getAddressStatus('0x1')).toBeUndefined();
  expect(control.requests({ method: 'usyc' })).toEqual([]);
});
