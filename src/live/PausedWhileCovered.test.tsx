/*
 * Checks that content without focus stops rendering on store changes while direct reads of the
 * store stay current. The probe component collects what it renders in a module-level array, so the
 * whole render history is compared after each step.
 */
import { act, render } from '@testing-library/react';
import { useAppSelector, useAppStore } from '../store/hooks';
import { portfolioSelector } from '../store/selectors/orderSelectors';
import { summary } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { PausedWhileCovered } from './PausedWhileCovered';

const rendered: (number | undefined)[] = [];
let readEquity: () => number | undefined;

function Equity() {
  const store = useAppStore();
  readEquity = () => portfolioSelector(store.getState())?.BTC?.equity;
  rendered.push(useAppSelector(portfolioSelector)?.BTC?.equity);
  return null;
}

test('content of a covered screen renders again when the screen regains focus, or when the user changes', async () => {
  const app = createTestApp();
  const setEquity = (equity: number) =>
    act(() => app.store.dispatch(userActions.updatePortfolio(summary('BTC', { equity }))));
  await app.logIn();
  setEquity(1);
  render(
    <PausedWhileCovered>
      <Equity />
    </PausedWhileCovered>,
    app,
  );
  app.setFocus(false);
  for (const equity of [2, 3]) setEquity(equity);
  expect(rendered).toEqual([1]);
  // `useAppStore` still gives the current state, for example to the end of a request
  expect(readEquity()).toBe(3);
  app.setFocus(true);
  // The 2 was never rendered: on focus the content goes from the held state straight to the
  // current one.
  expect(rendered).toEqual([1, 3]);
  app.setFocus(false);
  // Another user id ends the hold at once, without focus.
  app.logOut();
  expect(rendered).toEqual([1, 3, undefined]);
});
