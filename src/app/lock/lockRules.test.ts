import { judgeLock, type LockInputs, type LockVerdict, newLockMemory } from './lockRules';

const MINUTE = 60_000;

/** A connected user with a PIN, who has the app open and locked. */
const atStart: LockInputs = {
  now: 0,
  isActive: true,
  isConnected: true,
  isAppStatusShown: false,
  isPinScreenShown: false,
  isConnecting: false,
  isLoggingIn: false,
  isLoggedIn: true,
  hasSavedLogin: true,
  isAuthenticated: false,
  isPinEnabled: true,
  isBiometricAuthEnabled: false,
  biometrics: 'available',
  isPromptOpen: false,
  hasPromptFailed: false,
  isSwitchingAccount: false,
  forceNativeVersionUpdate: false,
};
const biometric = { isBiometricAuthEnabled: true };
const noPin = { isPinEnabled: false };

/** Goes through changes of the inputs one after the other, taking each verdict along, and gives the last. */
function judge(...changes: Partial<LockInputs>[]): LockVerdict {
  let inputs = { ...atStart };
  let verdict: LockVerdict = { memory: newLockMemory({ ...inputs, ...changes[0] }), isAuthenticated: false };
  for (const change of changes) {
    inputs = { ...inputs, ...change };
    verdict = judgeLock(inputs, verdict.memory);
    inputs = { ...inputs, isAuthenticated: verdict.isAuthenticated };
  }
  return verdict;
}

const away = (ms: number): Partial<LockInputs>[] => [
  { isAuthenticated: true },
  { isActive: false },
  { isActive: true, now: ms },
];

test.each<[string, Partial<LockInputs>[], 'open' | 'shut' | 'pin' | 'biometrics']>([
  ['a start with a PIN', [{}], 'pin'],
  ['a saved login is enough', [{ isLoggedIn: false }], 'pin'],
  ['nobody to ask', [{ isLoggedIn: false, hasSavedLogin: false }], 'shut'],
  ['not before the start is settled', [{ isConnecting: true }], 'shut'],
  ['the PIN screen opens once', [{}, { isLoggingIn: true }, { isPinScreenShown: true }, {}], 'shut'],
  ['something took the PIN screen away', [{}, { isPinScreenShown: true }, { isPinScreenShown: false }], 'pin'],
  ['a forced update', [{ forceNativeVersionUpdate: true }], 'shut'],
  ['behind the status screen', [{ isAppStatusShown: true }], 'shut'],
  ['after the status screen', [{ isAuthenticated: true, isAppStatusShown: true }, { isAppStatusShown: false }], 'pin'],

  ['no lock', [noPin], 'open'],
  ['no lock, not settled', [{ ...noPin, isConnecting: true }], 'shut'],
  ['no lock, never connected', [{ ...noPin, isConnected: false }], 'shut'],
  ['a lock switched on while open', [noPin, { isPinEnabled: true }], 'open'],

  ['five minutes away', away(5 * MINUTE), 'pin'],
  ['a little less', away(5 * MINUTE - 1), 'open'],
  ['five minutes away without a lock', [noPin, ...away(5 * MINUTE)], 'open'],
  ['the clock runs from leaving the foreground', [...away(MINUTE), { now: 7 * MINUTE }], 'open'],

  ['biometrics first', [biometric], 'biometrics'],
  ['while the device is asked for its methods', [{ ...biometric, biometrics: 'probing' }], 'shut'],
  ['while the prompt is open', [{ ...biometric, isPromptOpen: true }], 'shut'],
  ['biometrics wait for the user', [{ ...biometric, isLoggedIn: false }], 'shut'],
  ['a failed prompt leads to the PIN', [{ ...biometric, hasPromptFailed: true }], 'pin'],
  ['biometrics that the device lacks', [{ ...biometric, biometrics: 'none' }], 'pin'],
  ['and no PIN either', [{ ...biometric, ...noPin, biometrics: 'none' }], 'open'],
  ['a failed prompt without a PIN', [{ ...biometric, ...noPin, hasPromptFailed: true }], 'shut'],

  ['another account', [{ isSwitchingAccount: true }], 'open'],
  [
    'another account, before the probe ends',
    [{ ...biometric, biometrics: 'probing', isSwitchingAccount: true }],
    'open',
  ],
])('%s', (_, changes, expected) => {
  const { ask, isAuthenticated } = judge(...changes);
  expect(ask ?? (isAuthenticated ? 'open' : 'shut')).toBe(expected);
});

test('a PIN screen that follows a start without connection knows it, the next one does not', () => {
  const offline = { isConnected: false, isConnecting: true };
  const asked = judge(offline, { isConnected: true }, { isConnecting: false });
  expect(asked).toMatchObject({ ask: 'pin', memory: { startedOffline: true } });
  const again = judge(offline, { isConnected: true, isConnecting: false }, ...away(5 * MINUTE));
  expect(again).toMatchObject({ ask: 'pin', memory: { startedOffline: false } });
});
