import type { Page } from '@playwright/test';

const TOURS = ['FUTURES_TRADE_VIEW', 'TRADE_VIEW', 'SPOT_TRADE_VIEW', 'HOME', 'POSITIONS', 'WALLET', 'SWITCH_LOGIN'];

/** Settings of a user who has seen the guided tours, and who doesn't want to be offered another region. */
export const PROMPTS_SEEN = {
  'zolvant.dontShowRegionSwitch': 'true',
  'zolvant.onboardingCompletionState': JSON.stringify(
    Object.fromEntries([...TOURS, 'OPTIONS', 'MENU'].map((tour) => [`${tour}_PROCESS`, true])),
  ),
};

/** Keeps guided tours and the offer of another region from opening over the screens. */
export async function skipPrompts(page: Page): Promise<void> {
  await page.addInitScript((settings) => {
    // The pages of other origins that the app shows in frames have no storage
    if (parent !== window) return;
    for (const [name, value] of Object.entries(settings)) localStorage.setItem(`mmkv.default\\${name}`, value);
  }, PROMPTS_SEEN);
}
