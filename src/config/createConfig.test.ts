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

test('a build for another exchange has no address of this one', async () => {
  process.env.EXPO_PUBLIC_GLOBAL_DOMAIN = 'exchange.example';
  await jest.isolateModulesAsync(async () => {
    const settings = await import('./buildSettings');
    const { createConfig } = await import('./createConfig');
    const addresses = JSON.stringify([settings.buildSettings, createConfig()]);
    expect(addresses).toContain('www.exchange.example');
    expect(addresses).not.toContain('zolvant.example');
  });
});
