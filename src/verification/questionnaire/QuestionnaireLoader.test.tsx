import { screen } from '@testing-library/react';
import { FinancialProfileScreen } from '../financial/FinancialProfileScreen';
import { openQuestionnaire } from '../testing/openQuestionnaire';

// Its own worklets don't run here
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

test.each([
  ['the questions', { 'public/ui/kyc/get_enums': null }],
  ['the answers so far', {}],
])('a page of the verification that lacks %s says that they were not loaded', async (missing, answers) => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const record = missing === 'the answers so far' ? undefined : {};
  const app = await openQuestionnaire(<FinancialProfileScreen />, record, { answers });
  app.lose('verification.individual');
  expect(screen.queryByText('Something went wrong when refreshing')).not.toBeNull();
  error.mockRestore();
});
