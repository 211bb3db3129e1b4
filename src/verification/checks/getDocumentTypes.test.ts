/*
 * Checks that `cn` and `CHN` put a seventh entry, with the value BS, at the front, while the name
 * `China` or no country leaves six.
 */
import { getDocumentTypes } from './getDocumentTypes';

test.each([
  ['cn', 7, 'Alipay Balance & Assets Certificate'],
  ['CHN', 7, 'Alipay Balance & Assets Certificate'],
  ['China', 6, 'Bank statement'],
  [undefined, 6, 'Bank statement'],
])('the documents for a residence in %s', (country, count, label) => {
  const types = getDocumentTypes(country);
  expect(types).toHaveLength(count);
  expect(types[0]).toEqual({ value: 'BS', label });
});
