/*
 * Opens the personal information form through the shared questionnaire helper and checks what the
 * user sees for given stored answers: the lock on the state field, the notice about a missing
 * document and the moment when errors appear. The tests drive the rendered fields by test ID and
 * compare the English texts, so changed wording fails here as well.
 */
import { fireEvent, screen } from '@testing-library/react';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { openQuestionnaire } from '../testing/openQuestionnaire';
import { PersonalInformationScreen } from './PersonalInformationScreen';

// The real library needs worklets, which don't run in jest
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

/**
 * The tax step is switched on, since without it the state field isn't rendered and neither the
 * state nor the place of birth is required.
 */
const open = (user_info: IndividualFormRecord, params?: object) =>
  openQuestionnaire(<PersonalInformationScreen />, user_info, {
    params,
    featureToggles: { isTaxInformationStepEnabled: true },
  });

test('"not applicable" locks the state field and can be undone', async () => {
  await open({ country: 'PE', state: 'N/A' });
  const state = () => screen.getByTestId<HTMLInputElement>('state');
  const toggle = screen.getByTestId('state-not-applicable');
  expect([state().value, state().readOnly, toggle.ariaChecked]).toEqual(['N/A', true, 'true']);
  fireEvent.click(toggle);
  expect([state().value, state().readOnly]).toEqual(['', false]);
  expect(screen.getByText('State/Province/County is required')).toBeTruthy();
  fireEvent.click(toggle);
  expect(state().value).toBe('N/A');
});

test.each([
  [{}, 1],
  [{ edd_proof_of_identity: 17 }, 0],
])('with the documents %j, %i notices say that one is missing', async (files, count) => {
  // A stored file counts by being truthy, so the bare number 17 is enough to remove the notice.
  await open({ require_edd_proof_of_identity: true, files });
  expect(screen.queryAllByText('Additional documents are required')).toHaveLength(count);
});

test('missing text answers are marked at once, others after the field was left or the form saved', async () => {
  await open({ city: 'Lima' }, { missingData: true });
  const complaints = () => screen.queryAllByText(/ is required\.?$/).map(({ textContent }) => textContent);
  // Of the eight typed fields, the city is answered and the postcode has no rule, which leaves 6.
  expect(complaints()).toHaveLength(6);
  expect(complaints()).not.toContain('Nationality is required.');
  // The overlay that catches presses while the button is disabled
  fireEvent.click(screen.getByTestId('questionnaire-save').nextElementSibling as Element);
  // The four picked fields join the 6: date of birth, nationality, residence and country of birth.
  expect(complaints()).toHaveLength(10);
});
