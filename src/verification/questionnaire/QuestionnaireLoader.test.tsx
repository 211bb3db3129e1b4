/*
 * Opens the financial profile page once without its questions and once without stored answers, and
 * expects the failure message in both cases.
 */
import { screen } from '@testing-library/react';
import { FinancialProfileScreen } from '../financial/FinancialProfileScreen';
import { openQuestionnaire } from '../testing/openQuestionnaire';

// The real library needs worklets, which don't run in jest
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

test.each([
  ['questions', { 'public/ui/kyc/get_enums': null }],
  ['stored answers', {}],
])('a questionnaire page whose %s failed to load says so', async (missing, answers) => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  // In the first case the record is there but empty, so the questions are what is missing; in the
  // second there is no record at all.
  const record = missing === 'stored answers' ? undefined : {};
  const app = await openQuestionnaire(<FinancialProfileScreen />, record, { answers });
  app.lose('verification.individual');
  expect(screen.queryByText('Something went wrong when refreshing')).not.toBeNull();
  error.mockRestore();
});
