import type { Page } from '@playwright/test';
import { DEMO_PASSKEY } from '../local-exchange/accounts/demoLogins.ts';

export type Authenticator = {
  /** From now on the user turns every passkey prompt away; with `false` they confirm again, as at the start. */
  refuse: (isRefusing?: boolean) => Promise<void>;
  countPasskeys: () => Promise<number>;
};

/**
 * Gives the page passkeys, as a phone does. It holds that of the demo logins with a second factor, or none at all.
 * Pages have to stand on `localhost`.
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
