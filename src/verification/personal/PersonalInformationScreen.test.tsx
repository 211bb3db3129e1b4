import { fireEvent, screen } from '@testing-library/react';
import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
import { openQuestionnaire } from '../testing/openQuestionnaire';
import { PersonalInformationScreen } from './PersonalInformationScreen';

// Its own worklets don't run here
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

const open = (user_info: IndividualFormRecord, params?: object) =>
  openQuestionnaire(<PersonalInformationScreen />, user_info, {
    params,
    featureToggles: { isTaxInformationStepEnabled: true },
  });

test('a user without a state says so, and takes it back', async () => {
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
])('with the documents %j, the notice that one is missing shows %i times', async (files, count) => {
  await open({ require_edd_proof_of_identity: true, files });
  expect(screen.queryAllByText('Additional documents are required')).toHaveLength(count);
});

test('where answers are missing, the fields to type in say so at once, the others once they are left or saved', async () => {
  await open({ city: 'Lima' }, { missingData: true });
  const complaints = () => screen.queryAllByText(/ is required\.?$/).map(({ textContent }) => textContent);
  expect(complaints()).toHaveLength(6);
  expect(complaints()).not.toContain('Nationality is required.');
  // What lies over the button as long as that is off
  fireEvent.click(screen.getByTestId('questionnaire-save').nextElementSibling as Element);
  expect(complaints()).toHaveLength(10);
});
