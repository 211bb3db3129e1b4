/*
 * Lower-cases each address and expects the original back: the first two regain their capitals, the
 * others pass through unchanged.
 */
import { toChecksumAddress } from './toChecksumAddress';

test.each([
  '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed',
  '0xD1220A0cf47c7B9Be7A2E6BA89F429762e7b9aDb',
  '0x27b1fdb04752bbc536007a920d24acb045561c2', // one digit too short
  'bc1q6rvypgxlqj8er9jrpqzf02qchs8za02pjyfje6',
])('%s gets its checksum', (address) => {
  expect(toChecksumAddress(address.toLowerCase())).toBe(address);
});
