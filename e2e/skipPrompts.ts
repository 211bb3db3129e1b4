import type { Page } from '@playwright/test';

const TOURS = ['FUTURES_TRADE_VIEW', 'TRADE_VIEW', 'SPOT_TRADE_VIEW', 'HOME', 'POSITIONS', 'WALLET', 'SWITCH_LOGIN'];

/** The settings of a user who has seen what the app offers once: guided tours, and another region. */
export const PROMPTS_SEEN = {
  'zolvant.dontShowRegionSwitch': 'true',
  'zolvant.onboardingCompletionState': JSON.stringify(
    Object.fromEntries([...TOURS, 'OPTIONS', 'MENU'].map((tour) => [`${tour}_PROCESS`, true])),
  ),
};

/** Keeps away what the app would lay over its screens by itself. */
export async function skipPrompts(page: Page): Promise<void> {
  await page.addInitScript((settings) => {
    // The pages of other origins that the app shows in frames have no storage
    if (parent !== window) return;
    for (const [name, value] of Object.entries(settings)) localStorage.setItem(`mmkv.default\\${name}`, value);
  }, PROMPTS_SEEN);
}
