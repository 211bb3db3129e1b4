import { buildSettings } from './buildSettings';
import { createConfig } from './createConfig';

const hasComboBooks = () => createConfig().featureToggles.isComboBooksEnabled;

test('combo books are enabled by the build, or in test builds by the page', () => {
  expect(hasComboBooks()).toBe(false);
  jest.replaceProperty(buildSettings, 'comboBooks', 'true');
  expect(hasComboBooks()).toBe(true);
  jest.restoreAllMocks();

  Object.assign(globalThis, { comboBooks: true });
  expect(hasComboBooks()).toBe(false);
  jest.replaceProperty(buildSettings, 'exchangeHost', 'page');
  expect(hasComboBooks()).toBe(true);
});
