/*
 * Tests when the classification form can be saved, and whether saving sends the answers or asks
 * for consent first. `open` renders the screen for a user below both thresholds and varies the
 * country and the company that serves them. The refresh comes later, as a `verification.state`
 * notification, so the tests can look at the save button before and after it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import type { UserLegalInfoRecord } from '../../api-client/types/verification';
import { openQuestionnaire } from '../testing/openQuestionnaire';
import { InvestorClassificationScreen } from './InvestorClassificationScreen';

// The real library needs worklets, which don't run in jest
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

const SUBMIT = 'private/submit_individual_form';
const LEGAL = 'private/get_user_legal_info';
const REFRESH = { status: 'pending', ic_refresh: {} };
const SPOT_ONLY = /^Your account will be changed to Spot-Only/;
const RETAIL = /^We will classify you as a Retail Investor/;

const isSaveOff = () => screen.getByTestId('questionnaire-save').ariaDisabled === 'true';

/**
 * `legal` is called anew for each request, so a test can change the answer between two attempts.
 */
async function open(country: string, entity: UserLegalInfoRecord['entity'], legal: () => object = () => ({ entity })) {
  const answers = { [LEGAL]: () => legal(), 'public/get_legal_document_info': {}, [SUBMIT]: 'ok' };
  const user_info = {
    ...{ annual_income_above_threshold: false, net_assets_above_threshold: false },
    ...{ investor_classification: 2, country },
  };
  return openQuestionnaire(<InvestorClassificationScreen />, user_info, { answers });
}

// A row without a warning expects the consent drawer and no submission; a row with one expects the
// answers to be sent at once.
test.each([
  ['NL', 'dubai', undefined],
  ['AE', 'dubai', SPOT_ONLY],
  ['PAN', 'dubai', SPOT_ONLY],
  ['AE', 'panama', RETAIL],
] as const)('a user in %s served by %s is asked for consent or warned', async (country, entity, warning) => {
  const app = await open(country, entity);
  // Both answers are stored, so what holds saving back here is the consent state, which isn't
  // known before the notification.
  expect(isSaveOff()).toBe(true);
  app.notify('verification.state', REFRESH);
  expect(isSaveOff()).toBe(false);
  // Looking for both texts also proves that the other warning is absent.
  expect([SPOT_ONLY, RETAIL].filter((text) => screen.queryByText(text))).toEqual(warning ? [warning] : []);
  await act(async () => void fireEvent.click(screen.getByTestId('questionnaire-save')));
  expect([screen.queryAllByTestId('consent-spot').length, app.sent.includes(SUBMIT)]).toEqual(
    warning ? [0, true] : [1, false],
  );
});

test('saving waits until it is known which company serves the user, which is requested again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Has to come before `open`, so that the wait for the next attempt runs on the fake clock.
  jest.useFakeTimers();
  let legal = (): object => {
    throw { code: 11051, message: 'maintenance' };
  };
  const app = await open('NLD', 'dubai', () => legal());
  app.notify('verification.state', REFRESH);
  expect(isSaveOff()).toBe(true);
  // Replaced before the clock moves, so that the attempt within the next 5000 ms succeeds.
  legal = () => ({ entity: 'dubai' });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(isSaveOff()).toBe(false);
  jest.useRealTimers();
});
