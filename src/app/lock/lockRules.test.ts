import { evaluateLock, type LockDecision, type LockInputs, newLockMemory } from './lockRules';

const MINUTE = 60_000;

/** A connected user with a PIN, whose app is open and locked. */
const atStart: LockInputs = {
  now: 0,
  runningMs: 0,
  clockReading: { now: 0, runningMs: 0, aheadMs: 0 },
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
  isPinReadable: true,
  isBiometricAuthEnabled: false,
  biometrics: 'available',
  isPromptOpen: false,
  hasPromptFailed: false,
  isSwitchingAccount: false,
  forceNativeVersionUpdate: false,
};
const biometric = { isBiometricAuthEnabled: true };
const noPin = { isPinEnabled: false };

/** A visitor: the saved logins can't be read either. */
const unreadable = { isPinReadable: false, isLoggedIn: false, hasSavedLogin: false };
const logIn: Change[] = [{ isLoggingIn: true }, { isLoggingIn: false, isLoggedIn: true, hasSavedLogin: true }];

/** `aheadMs` stands for a new reading of the exchange's clock. */
type Change = Partial<LockInputs> & { aheadMs?: number };

/** Applies changes of the inputs one after the other, each on the result before, and returns the last result. */
function evaluate(...changes: Change[]): LockDecision {
  let inputs = { ...atStart };
  let decision: LockDecision = { memory: newLockMemory({ ...inputs, ...changes[0] }), isAuthenticated: false };
  for (const { aheadMs, ...change } of changes) {
    inputs = { ...inputs, ...change };
    const { now, runningMs } = inputs;
    if (aheadMs !== undefined) inputs.clockReading = { now, runningMs, aheadMs };
    decision = evaluateLock(inputs, decision.memory);
    inputs = { ...inputs, isAuthenticated: decision.isAuthenticated };
  }
  return decision;
}

/** The absence of an unlocked app. `ms` is what the phone's clock shows. */
const away = (ms: number, back: Change = {}): Change[] => [
  { isAuthenticated: true },
  { isActive: false },
  { isActive: true, now: ms, ...back },
];

/** A return to the app and ten minutes of use, in which the phone's clock is changed by `ms`. */
const changedInUse = (ms: number): Change[] => [...away(0), { now: 10 * MINUTE + ms, runningMs: 10 * MINUTE }];

/** After that, an absence that the phone's clock shows as one minute, as it was set back by `ms`. */
const thenAway = (changeMs: number, ms: number): Change[] => [
  ...changedInUse(changeMs),
  { isActive: false },
  { isActive: true, now: 11 * MINUTE + changeMs },
  { aheadMs: ms - changeMs },
];

/** A failed prompt, which paused the app, and the return to the app after `ms`. */
const refused = (ms: number, setting: Partial<LockInputs> = noPin): Change[] => [
  { ...biometric, ...setting },
  { isPromptOpen: true },
  { isActive: false },
  { isPromptOpen: false, hasPromptFailed: true },
  { isActive: true, now: ms },
];

/** A restart into another account, during which the user left the app for `ms`. */
const restartedAway = (ms: number): Change[] => [
  { isSwitchingAccount: true, isActive: false },
  { isSwitchingAccount: false },
  { isActive: true, now: ms },
];

test.each<[string, Change[], 'open' | 'shut' | 'pin' | 'biometrics' | 'forgiven' | 'again']>([
  ['a start with a PIN', [{}], 'pin'],
  ['a saved login is enough', [{ isLoggedIn: false }], 'pin'],
  ['nobody to ask', [{ isLoggedIn: false, hasSavedLogin: false }], 'shut'],
  ['not before the start is settled', [{ isConnecting: true }], 'shut'],
  ['the PIN is asked for once', [{}, { isPinScreenShown: true }], 'shut'],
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
  [
    'five minutes away during the first login',
    [
      { isLoggedIn: false, hasSavedLogin: false, isLoggingIn: true },
      ...away(5 * MINUTE),
      { isLoggedIn: true, hasSavedLogin: true },
    ],
    'pin',
  ],
  ['a clock that was set back while away', away(-1), 'pin'],
  ['a clock that was set back to just after leaving', away(1, { runningMs: 5 * MINUTE }), 'pin'],
  ['the same, when the exchange shows it after the return', [...away(MINUTE), { aheadMs: 4 * MINUTE }], 'pin'],
  ['that absence locks once', [...away(-1), { isAuthenticated: true }, { aheadMs: 60 * MINUTE }], 'open'],
  ['a phone whose clock is wrong', [{ aheadMs: 9 * MINUTE }, ...away(MINUTE)], 'open'],
  [
    'the same, when the exchange shows it only after the return',
    [{ clockReading: undefined }, ...away(MINUTE), { aheadMs: 9 * MINUTE }],
    'open',
  ],
  ['a clock that is set back in use', [...changedInUse(-9 * MINUTE), { aheadMs: 9 * MINUTE }], 'open'],
  ['the same before a minute away', thenAway(-9 * MINUTE, 0), 'open'],
  ['the same before a longer absence that it hides', thenAway(-9 * MINUTE, 4 * MINUTE), 'pin'],
  ['a clock that is set forward in use before a minute away', thenAway(9 * MINUTE, 0), 'open'],
  ['the same before a longer absence that it hides', thenAway(9 * MINUTE, 4 * MINUTE), 'pin'],
  ['the clock runs from leaving the foreground', [...away(MINUTE), { now: 7 * MINUTE }], 'open'],

  ['biometrics first', [biometric], 'biometrics'],
  ['while the device is asked for its methods', [{ ...biometric, biometrics: 'probing' }], 'shut'],
  ['while the prompt is open', [{ ...biometric, isPromptOpen: true }], 'shut'],
  ['biometrics for a saved login', [{ ...biometric, isLoggedIn: false }], 'biometrics'],
  ['biometrics wait while it is restored', [{ ...biometric, isLoggedIn: false, isLoggingIn: true }], 'shut'],
  ['biometrics with nobody to ask', [{ ...biometric, isLoggedIn: false, hasSavedLogin: false }], 'shut'],
  ['a failed prompt leads to the PIN', [{ ...biometric, hasPromptFailed: true }], 'pin'],
  ['biometrics that the device lacks', [{ ...biometric, biometrics: 'none' }], 'pin'],
  ['and no PIN either', [{ ...biometric, ...noPin, biometrics: 'none' }], 'open'],
  ['a failed prompt without a PIN', [{ ...biometric, ...noPin, hasPromptFailed: true }], 'shut'],
  ['the return from that prompt', refused(999), 'shut'],
  ['any other return', refused(1000), 'forgiven'],
  [
    'a passcode that took the user five minutes',
    [biometric, { isActive: false }, { isAuthenticated: true, now: 5 * MINUTE }, { isActive: true }],
    'open',
  ],
  ['any other return, with a PIN', [...refused(1000, {}), { isPinScreenShown: true }], 'shut'],

  ['a user who takes the lock off in another page', [{}, { isPinScreenShown: true }, noPin], 'open'],

  ['a login while the PIN can’t be read', [unreadable, ...logIn], 'open'],
  ['five minutes away from it', [unreadable, ...logIn, ...away(5 * MINUTE)], 'again'],
  [
    'five minutes away during it',
    [unreadable, { isLoggingIn: true }, { isActive: false }, { isActive: true, now: 5 * MINUTE }, ...logIn],
    'again',
  ],
  ['biometrics after it', [unreadable, ...logIn, biometric, ...away(5 * MINUTE)], 'biometrics'],
  ['and when they fail', [unreadable, ...logIn, biometric, ...away(5 * MINUTE), { hasPromptFailed: true }], 'again'],

  ['another account', [{ isSwitchingAccount: true }], 'open'],
  [
    'another account, before the probe ends',
    [{ ...biometric, biometrics: 'probing', isSwitchingAccount: true }],
    'open',
  ],
  ['another account, in the background, and a return after five minutes', restartedAway(5 * MINUTE), 'pin'],
  ['the same with the clock set back', restartedAway(-1), 'pin'],
  ['the same after less than that', restartedAway(MINUTE), 'open'],
])('%s', (_, changes, expected) => {
  const { ask, isAuthenticated, resetsPromptFailure, restartsApp } = evaluate(...changes);
  const isShut = restartsApp ? 'again' : resetsPromptFailure ? 'forgiven' : 'shut';
  expect(ask ?? (isAuthenticated ? 'open' : isShut)).toBe(expected);
});
