/*
 * Takes useStoredAnswers through the orders in which its two records can arrive, including a
 * change of user.
 */
import { renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { useStoredAnswers } from './useStoredAnswers';

test("a form opens once the user's answers are known, and stays open until another user logs in", async () => {
  const app = createTestApp();
  await app.logIn();
  const { result } = renderHook(useStoredAnswers, app);
  app.notify('verification.state', { status: 'pending' });
  expect(result.current).toBeUndefined();
  app.notify('verification.state', { status: 'uninitialized' });
  expect(result.current).toEqual({});
  app.notify('verification.state', { status: 'pending' });
  expect(result.current).toEqual({});

  // The second login has to forget that the first user's answers were known. After it, an
  // individual record without user_info is enough to open an empty form, even with no state
  // record.
  await app.logIn(6);
  expect(result.current).toBeUndefined();
  app.notify('verification.individual', { error_code: 300 });
  expect(result.current).toEqual({});
  app.notify('verification.individual', { user_info: { city: 'Lima' } });
  expect(result.current).toEqual({ city: 'Lima' });
});
