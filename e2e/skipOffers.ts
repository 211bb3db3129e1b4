import type { Page } from '@playwright/test';

const TOURS = ['FUTURES_TRADE_VIEW', 'TRADE_VIEW', 'SPOT_TRADE_VIEW', 'HOME', 'POSITIONS', 'WALLET', 'SWITCH_LOGIN'];

/** Keeps away what the app would lay over its screens by itself: guided tours, and the offer of another region. */
export async function skipOffers(page: Page): Promise<void> {
  const seen = [...TOURS, 'OPTIONS', 'MENU'].map((tour) => [`${tour}_PROCESS`, true]);
  await page.addInitScript(
    (tours) => {
      // The pages of other origins that the app shows in frames have no storage
      if (parent !== window) return;
      localStorage.setItem('mmkv.default\\zolvant.dontShowRegionSwitch', 'true');
      localStorage.setItem('mmkv.default\\zolvant.onboardingCompletionState', tours);
    },
    JSON.stringify(Object.fromEntries(seen)),
  );
}
