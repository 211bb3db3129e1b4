import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { expect, test } from './flow.ts';

const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

test('an account with a second factor logs in with an authenticator code', async ({ phone }) => {
  await phone.start();
  await phone.press('Log in');
  await phone.fill('LoginModal.input.email', 'secure@zolvant.example');
  await phone.fill('LoginModal.input.password', 'Secure-demo-1');
  await phone.press('LoginModal.switch.tfa');
  await phone.press('2FA Code');
  await phone.fill('LoginModal.input.tfa', totpCode(tfaSecret, Date.now()));
  await phone.press('LoginModal.button.logIn');
  await phone.waitUntilGone('login-stack');
  await phone.waitFor('Account Summary');
});

test('a login saved by an older version of the app is still there after an update', async ({ phone }) => {
  await phone.start({ as: 'trader', isUpdated: true });
  await phone.waitFor('Account Summary');
});

test('the errors of a form are said', async ({ phone }) => {
  await phone.start();
  await phone.open('LoginStack', { screen: 'SignupModal' });
  await phone.fill('signup-email', 'trader');
  await phone.press('signup-continue');
  const errors = [
    'The email provided is invalid.',
    'Please select your country',
    'You must agree to the Terms of Service and Privacy Policy before continuing',
  ];
  await expect.poll(() => phone.announcements).toEqual(errors);
});
