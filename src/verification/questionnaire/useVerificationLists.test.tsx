/*
 * Lets the first request for the lists fail and the next succeed, with fake timers to pass the
 * wait between them.
 */
import { renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useVerificationLists } from './useVerificationLists';

const ENUMS = 'public/ui/kyc/get_enums';

afterEach(() => {
  jest.useRealTimers();
});

test('the lists are requested again after a failure, and contain only known options', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const answers: Record<string, unknown> = { [ENUMS]: null };
  const app = createTestApp(answers);
  const { result } = renderHook(useVerificationLists, app);
  await passTime(1000);
  expect(result.current.loading).toBe(true);

  // The codes follow the positions, 1 to 3. Every plain object inherits a 'constructor', so a
  // simple lookup would find something for code 2; it has to be left out, which leaves 1 and 3.
  const bands = ['less5k', 'constructor', 'moreThan150k'].map((label, index) => ({ code: index + 1, label }));
  answers[ENUMS] = { intended_deposit_amount: bands, estimated_net_worth: bands };
  await passTime(5000);
  const { loading, lists } = result.current;
  expect([loading, lists.amountTradeList, lists.netWorthList, lists.jobIndustryList]).toEqual([
    false,
    [
      { value: 1, label: '< 5,000 USD' },
      { value: 3, label: '> 150,000 USD' },
    ],
    [
      { value: 1, label: '< 5,000 USD' },
      { value: 3, label: 'More than 150,000 USD' },
    ],
    [],
  ]);
  // Another 20 seconds without a third request show that the retries end after a success.
  await passTime(20_000);
  expect(app.sent).toEqual([ENUMS, ENUMS]);
});
