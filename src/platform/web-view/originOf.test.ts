/*
 * Pins down which origin an address counts as, with lookalikes and non-web addresses that must end
 * up with the right host or none.
 */
import { originOf } from './originOf';

test.each([
  ['https://chart.example:8443/page?symbol=BTC', 'https://chart.example:8443'],
  ['https://chart.example\\@evil.example', 'https://chart.example'],
  ['blob:https://chart.example/0b1c', 'https://chart.example'],
  ['blob:null/0b1c', ''],
  ['about:blank', ''],
  ['intent://chart.example', ''],
])('%s belongs to "%s"', (address, origin) => expect(originOf(address)).toBe(origin));
