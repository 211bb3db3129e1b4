/*
 * Runs the prompt against a mocked library and fake timers. An unanswered prompt has to be
 * cancelled one second after the return to the app, but not while the app is in the background,
 * nor once it was answered.
 */
import { authenticateAsync, cancelAuthenticate } from 'expo-local-authentication';
import { biometrics } from './biometrics.ts';

jest.mock('expo-local-authentication', () => ({
  AuthenticationType: {},
  authenticateAsync: jest.fn(),
  cancelAuthenticate: jest.fn(async () => {}),
}));

const TEXTS = { title: 'Разблокировать Zolvant', cancel: 'Отмена' };

/**
 * In browsers the app state follows the page's visibility, so the property has to change before
 * the event makes listeners read it.
 */
const show = (visibilityState: 'visible' | 'hidden') => {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
  document.dispatchEvent(new Event('visibilitychange'));
};

test('a prompt that the phone forgets ends a second after the return to the app, others are left alone', async () => {
  jest.useFakeTimers();
  let answer = (_: { success: true }) => {};
  jest.mocked(authenticateAsync).mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const answered = biometrics.prompt(TEXTS);
  // Its own texts are English, whatever the app's language
  expect(authenticateAsync).toHaveBeenCalledWith({ promptMessage: TEXTS.title, cancelLabel: TEXTS.cancel });
  show('hidden');
  show('visible');
  // Settles the prompt while the timer from the return is running, so that its cleanup has to
  // clear that timer.
  answer({ success: true });
  await answered;
  await jest.advanceTimersByTimeAsync(1000);
  expect(cancelAuthenticate).not.toHaveBeenCalled();

  void biometrics.prompt(TEXTS);
  show('hidden');
  // A minute away doesn't count, as the timer only starts on the return.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(cancelAuthenticate).not.toHaveBeenCalled();
  show('visible');
  await jest.advanceTimersByTimeAsync(1000);
  expect(cancelAuthenticate).toHaveBeenCalledTimes(1);
});
