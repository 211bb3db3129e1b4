import { defineConfig } from '@playwright/test';
import type { System } from './phone/Phone.ts';

// The suggestions of the address bar are pages of their own, which take a third of each flow's CPU time. The others are
// copied from Playwright's own list, as this one replaces it.
const FEATURES_OFF = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'HttpsUpgrades',
  'HttpsFirstBalancedModeAutoEnable',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
  'DestroyProfileOnBrowserClose',
  'MediaRouter',
  'OptimizationHints',
];

export default defineConfig<object, { system: System }>({
  testMatch: '*.flow.ts',
  projects: [
    { name: 'browser', testDir: 'e2e' },
    { name: 'android', testDir: 'phone', use: { system: 'android' } },
    { name: 'ios', testDir: 'phone', use: { system: 'ios' } },
  ],
  outputDir: 'test-results',
  fullyParallel: true,
  workers: 4,
  forbidOnly: Boolean(process.env.CI),
  // A busy machine can break a flow. One that needed its retry is reported as flaky, and has to be fixed
  retries: 1,
  reporter: 'list',
  // Long, as a busy machine takes a while to start the app
  timeout: 180_000,
  expect: { timeout: 30_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Screenshots would take a quarter of the time
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH ?? 'chromium',
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
        `--disable-features=${FEATURES_OFF}`,
      ],
    },
  },
});
