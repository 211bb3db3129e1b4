/*
 * Drives the whole screen by notifying records one by one and reads the result from the rendered
 * cards. The tests cover the numbering and statuses, the absence of a status without answers, and
 * the closing of an open sheet.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { DEMO_ANSWERS } from '../../../local-exchange/verification/demoAnswers';
import { openQuestionnaire } from '../testing/openQuestionnaire';
import { VerificationScreen } from './VerificationScreen';

/**
 * Kept apart from the demo answers so that a later notification can complete the tax step.
 */
const TAX: typeof DEMO_ANSWERS = {
  carf_crs_tins: [{ country: 'NLD', tin: '12' }],
  carf_crs_signature: { name: 'Robin Jansen', date: 1 },
};

/** Shortens each card to the start of its title and the end of its status. */
const readSteps = () =>
  screen
    .getAllByRole('button')
    .map(({ textContent }) => textContent?.replace(/^(Step \d: [A-Z]+[a-z]*).*?(\w+ ?\w+)$/, '$1, $2'));

test('the required steps are numbered and show which ones miss data', async () => {
  // Without investor_experience the third step misses data while the first two stay complete.
  const { investor_experience: _, ...answers } = DEMO_ANSWERS;
  const app = await openQuestionnaire(<VerificationScreen />, answers, {
    featureToggles: { isTaxInformationStepEnabled: true },
  });
  app.notify('verification.level', { type: 'individual', level: 0 });
  app.notify('verification.state', { status: 'pending' });
  // The last two lines end in the final words of a prompt, not in a status, as these steps are
  // still to be done.
  expect(readSteps()).toEqual([
    'Step 1: Personal, Completed',
    'Step 2: Financial, Completed',
    'Step 3: Investor, Missing data',
    'Step 4: Tax, Missing data',
    'Step 5: ID, your identity',
    'Step 6: Proof, your residence',
  ]);
  // With the missing answers added, the suitability step appears and takes the fifth place, which
  // the ID step had before.
  app.notify('verification.individual', { user_info: { ...DEMO_ANSWERS, ...TAX } });
  expect(readSteps().slice(2, 5)).toEqual([
    'Step 3: Investor, Completed',
    'Step 4: Tax, Completed',
    'Step 5: Suitability, Completed',
  ]);
});

test('steps have no status until their answers are known', async () => {
  const app = await openQuestionnaire(<VerificationScreen />, DEMO_ANSWERS);
  app.notify('verification.level', { type: 'individual', level: 0 });
  app.notify('verification.state', { status: 'pending' });
  // This record has an error code but no user_info, so a record has arrived while the answers
  // remain unknown.
  app.notify('verification.individual', { error_code: 300 });
  expect(screen.queryByText(/^(Completed|Missing data)$/)).toBeNull();
});

test('the list of documents closes once the first document is in review', async () => {
  const app = await openQuestionnaire(<VerificationScreen />, DEMO_ANSWERS);
  app.notify('verification.level', { type: 'individual', level: 0 });
  app.notify('verification.state', { status: 'pending' });
  app.notify('verification.id', { status: 'success' });
  app.notify('verification.residence', { status: 'pending' });
  // A pending residence record does not count as in review, so the card can still open its sheet.
  fireEvent.click(screen.getByTestId('verification-residence'));
  expect(screen.getByText('Utility bill')).toBeTruthy();
  // This error counts as in review, which makes the screen close the sheet without a press.
  app.notify('verification.residence', { status: 'error', error_code: 19 });
  await waitFor(() => expect(screen.queryByText('Utility bill')).toBeNull());
});
