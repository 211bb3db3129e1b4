/*
 * Checks which toasts the list holds, and in which order, as they are pushed, dropped and removed.
 * Two tests go through a whole app, the one between them calls the reducer alone. `showToast` adds
 * its toast only with the next frame, hence `nextFrame`.
 */
import { act, renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { pushToast, removeAllToasts, removeToast, toastsReducer, toastsSelector } from './toastsSlice';
import { useToast } from './useToast';

/**
 * Its callback is requested after those of `showToast` and so runs after them within the same
 * frame.
 */
const nextFrame = () => act(() => new Promise<void>((resolve) => requestAnimationFrame(() => resolve())));

test('toasts are added with the next frame, newest first, up to twelve', async () => {
  const app = createTestApp();
  const { store } = app;
  const { result } = renderHook(useToast, app);
  const held = () => toastsSelector(store.getState()).map(({ id }) => id);

  const ids = Array.from({ length: 13 }, () => result.current.showToast({ bottomText: 'Saved' }));
  expect(new Set(ids).size).toBe(13);
  expect(held()).toEqual([]);
  await nextFrame();
  // The list was full at twelve, so the thirteenth was dropped.
  expect(held()).toEqual(ids.slice(0, 12).reverse());

  const [first = '', second = ''] = ids;
  store.dispatch(removeToast(second));
  expect(held()).toHaveLength(11);
  expect(held()).toContain(first);

  const late = result.current.showToast({ bottomText: 'Late' });
  // The late toast isn't in the list yet, so this can't remove it.
  store.dispatch(removeAllToasts());
  await nextFrame();
  expect(held()).toEqual([late]);
});

test('an error is never dropped and shows next', () => {
  const push = (state: ReturnType<typeof toastsReducer> | undefined, id: string) =>
    toastsReducer(state, pushToast({ id, data: { variant: id.startsWith('error') ? 'error' : 'system' } }));
  const burst = Array.from({ length: 13 }, (_, index) => `${index + 1}`);
  // At `error 1`, twelve toasts are held; it goes to index 8, just before the four on screen, and
  // 12 drops out. `error 2` goes to index 7, so it shows after `error 1`, and 11 drops out; 14 is
  // dropped at once.
  const { toasts } = [...burst, 'error 1', 'error 2', '14'].reduce(push, undefined) ?? { toasts: [] };
  const inTurn = toasts.map(({ id }) => id).reverse();
  expect(inTurn).toEqual(['1', '2', '3', '4', 'error 1', 'error 2', '5', '6', '7', '8', '9', '10']);

  const errors = Array.from({ length: 20 }, (_, index) => `error ${index}`);
  expect(errors.reduce(push, undefined)?.toasts).toHaveLength(20);
});

test('the warning about an unanswered order outlasts a lost session, but is not for the next user', async () => {
  const app = createTestApp();
  const held = () => toastsSelector(app.store.getState()).map(({ id }) => id);
  await app.logIn(5);
  app.store.dispatch(pushToast({ id: 'unanswered', data: { variant: 'error', persistent: true } }));
  app.logOut();
  await app.logIn(5);
  expect(held()).toEqual(['unanswered']);
  app.logOut();
  await app.logIn(6);
  expect(held()).toEqual([]);
});
