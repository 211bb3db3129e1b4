import type { Page } from '@playwright/test';
import { DEMO_PASSKEY } from '../local-exchange/accounts/demoLogins.ts';

export type Authenticator = {
  /** Makes the user decline every passkey prompt from now on, or confirm them again if `isRefusing` is `false`. */
  refuse: (isRefusing?: boolean) => Promise<void>;
  countPasskeys: () => Promise<number>;
};

/**
 * Adds a virtual authenticator to the page. It holds the passkey of the demo logins that have a second factor, unless
 * `isEmpty`. The page has to come from `localhost`.
 */
export async function addAuthenticator(page: Page, { isEmpty = false } = {}): Promise<Authenticator> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('WebAuthn.enable');
  const { authenticatorId } = await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasResidentKey: true,
      hasUserVerification: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  if (!isEmpty) {
    const credential = { ...DEMO_PASSKEY, isResidentCredential: false, rpId: 'localhost', signCount: 0 };
    await browser.send('WebAuthn.addCredential', { authenticatorId, credential });
  }
  return {
    refuse: async (isRefusing = true) => {
      await browser.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: !isRefusing });
    },
    countPasskeys: async () => (await browser.send('WebAuthn.getCredentials', { authenticatorId })).credentials.length,
  };
}
