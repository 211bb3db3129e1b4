/*
 * Drives the tax information screen through its rendered fields, against canned answers for the
 * exchange's requests. The `open` helper records submitted forms in `sent` and answers the read
 * that follows a save with whatever `formData` returns, so each test decides whether the exchange
 * counts as complete. The tests then compare the payloads sent, the calls to `goBack` and the
 * fields on screen, after a save or after a report pushed through `notify`.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { readExchangeClock } from '../../api-client/client/exchangeClock';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { openQuestionnaire } from '../testing/openQuestionnaire';
import { TaxInformationScreen } from './TaxInformationScreen';

// The real library needs worklets, which don't run in jest
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

/**
 * Months count from zero, so 2 is March. Noon UTC keeps the local date on March 5 in time zones
 * less than twelve hours away, which the date texts below depend on.
 */
const SIGNED_ON = Date.UTC(2025, 2, 5, 12);
const SIGNED: IndividualFormRecord = {
  country: 'NLD',
  carf_crs_tins: [{ country: 'NLD', tin: '12' }],
  carf_crs_signature: { name: 'Ann Lee', date: SIGNED_ON },
};

/** `formData` is what the exchange has stored after the form was sent. */
async function open(user_info: IndividualFormRecord, formData: () => IndividualFormRecord = () => ({})) {
  const sent: IndividualFormRecord[] = [];
  const answers = {
    'private/submit_individual_form': (params: IndividualFormRecord) => {
      sent.push(params);
      return 'ok';
    },
    'private/get_user_kyc_information': () => ({ form_data: formData() }),
  };
  return { ...(await openQuestionnaire(<TaxInformationScreen />, user_info, { answers })), sent };
}

const inputs = (testId: string) => screen.getAllByTestId<HTMLInputElement>(testId);
const input = (testId: string) => screen.getByTestId<HTMLInputElement>(testId);
const type = (testId: string, value: string) => fireEvent.change(input(testId), { target: { value } });
/**
 * The async `act` lets the promises that the press starts settle before the next assertion runs.
 */
const save = () => act(async () => void fireEvent.click(screen.getByTestId('questionnaire-save')));

test('the first tax residence defaults to the country of residence, stored with two letters or three', async () => {
  const app = await open({ country: 'AE' });
  expect(screen.getByText('United Arab Emirates')).toBeTruthy();
  expect(screen.getByText('Tax identification number is required')).toBeTruthy();
  expect(screen.queryByTestId('tax-remove')).toBeNull();
  await save();
  // A default country isn't a change by the user, so saving sends nothing and goes back, although
  // the number is still missing.
  expect([app.sent, app.goBack.mock.calls.length]).toEqual([[], 1]);
});

test.each([undefined, ' '])('a signature needs a name, not only a date (%j)', async (name) => {
  await open({ ...SIGNED, carf_crs_signature: { name, date: SIGNED_ON } });
  expect(input('tax-signature').readOnly).toBe(false);
});

test('changes to signed answers need a new signature', async () => {
  // The callback reads `app`, which is assigned only when `open` has resolved. It must therefore
  // not run before the first save.
  const app = await open(SIGNED, () => ({ ...SIGNED, ...app.sent.at(-1) }));
  expect(input('tax-signature').readOnly).toBe(true);
  expect(screen.getByText('Last signed on March 5, 2025')).toBeTruthy();
  type('tin', '13');
  // Editing the number clears the signature in the same update, so the name and the date of
  // signing disappear together.
  expect([input('tax-signature').value, screen.queryByText(/Last signed/)]).toEqual(['', null]);
  fireEvent.click(screen.getByTestId('tax-declaration'));
  await save();
  expect(screen.getByText('Signatory name is required')).toBeTruthy();
  // The stored answers were signed, so saving without a new name is stopped before anything is
  // submitted.
  expect(app.sent).toEqual([]);
  type('tax-signature', 'Ann Lee');
  await save();
  expect(app.sent).toEqual([
    {
      carf_crs_tins: [{ country: 'NLD', tin: '13' }],
      carf_crs_signature: { name: 'Ann Lee', date: expect.any(Number) },
    },
  ]);
  expect(app.goBack).toHaveBeenCalledTimes(1);
});

test("a signature has the right date even if the phone's clock is wrong", async () => {
  // Sets the exchange's clock to `SIGNED_ON` while the device's clock stays at the present, so the
  // two disagree during the save.
  await readExchangeClock({ getTime: async () => SIGNED_ON });
  const app = await open({ ...SIGNED, carf_crs_signature: undefined });
  fireEvent.click(screen.getByTestId('tax-declaration'));
  type('tax-signature', 'Ann Lee');
  await save();
  // Sets the clock back before the assertions, so that a failing one can't leave the shifted time
  // to later tests.
  await readExchangeClock({ getTime: async () => Date.now() });
  const date = app.sent[0]?.carf_crs_signature?.date ?? 0;
  expect(new Date(date).toDateString()).toBe(new Date(SIGNED_ON).toDateString());
});

test('the screen stays open while answers are missing, and sends them again if that is unknown', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let formData = (): IndividualFormRecord => {
    throw { code: 11051, message: 'maintenance' };
  };
  const app = await open({ country: 'NLD' }, () => formData());
  type('tin', '12');
  await save();
  // The read now succeeds, but reports a contradiction with an empty explanation. That is invalid,
  // so the screen stays open.
  formData = () => ({ ...app.sent.at(-1), carf_crs_tin_indicia: [{ country: 'JPN', reason: 3, explanation: '' }] });
  await save();
  expect(screen.getByText(/^Your country of birth is Japan/)).toBeTruthy();
  // The exchange has these answers already, so there is nothing new to send
  await save();
  const answers = { carf_crs_tins: [{ country: 'NLD', tin: '12' }] };
  // Three saves give two submissions: the first is repeated because its read failed, and the third
  // has no changes left.
  expect([app.sent, app.goBack.mock.calls.length]).toEqual([[answers, answers], 0]);
});

test('answers changed on another device replace those on screen, and the signature being typed for them', async () => {
  const indicia: IndividualFormRecord['carf_crs_tin_indicia'] = [{ country: 'JPN', reason: 3, explanation: '' }];
  const app = await open({ country: 'NLD' }, () => ({ ...app.sent.at(-1), carf_crs_tin_indicia: indicia }));
  const report = (user_info: IndividualFormRecord) => app.notify('verification.individual', { user_info });
  type('tin', '12');
  await save();
  type('tax-signature', 'Ann');
  // Repeats the number just sent and lacks the contradictions. That counts as nothing new, so the
  // message and the half-typed name stay.
  report({ carf_crs_tins: [{ country: 'NLD', tin: '12' }] });
  expect(screen.getByText(/^Your country of birth is Japan/)).toBeTruthy();
  expect(input('tax-signature').value).toBe('Ann');
  // The number 13 differs from the known 12, so the report wins. The user's only change was the
  // name, which gives way to the reported signature.
  report({ ...SIGNED, carf_crs_tins: [{ country: 'NLD', tin: '13' }] });
  expect([input('tin').value, input('tax-signature').value]).toEqual(['13', 'Ann Lee']);
  expect(screen.getByText('Last signed on March 5, 2025')).toBeTruthy();

  // A signature that the user is typing for changes of their own
  type('tin', '14');
  type('tax-signature', 'Ann');
  // The user's own 14 outlives the report, but the reported contradiction changes what would be
  // signed, so the typed name is cleared.
  report({ ...SIGNED, carf_crs_tin_indicia: indicia });
  expect([input('tin').value, input('tax-signature').value]).toEqual(['14', '']);
});

test('"no tax number" is ticked per country and can be undone', async () => {
  const noTin = { country: 'JPN', tin: '', no_tin_reason: 2 };
  const app = await open({ carf_crs_tins: [noTin, { country: 'NLD', tin: '' }] });
  const ticks = () => screen.getAllByTestId('no-tin').map(({ ariaChecked }) => ariaChecked);
  expect(ticks()).toEqual(['true', 'false']);
  fireEvent.click(screen.getAllByTestId('tax-remove')[0] as HTMLElement);
  // The remaining row keeps its own state: the tick belonged to the row that was removed, not to
  // the first position.
  expect([ticks(), inputs('tin').map(({ readOnly }) => readOnly)]).toEqual([['false'], [false]]);

  type('tin', '12');
  fireEvent.click(screen.getByTestId('no-tin'));
  expect([input('tin').value, input('tin').readOnly]).toEqual(['', true]);
  fireEvent.click(screen.getByTestId('no-tin'));
  await save();
  // `toEqual` ignores properties that are undefined, so the reason cleared by unticking needs no
  // mention here. The number cleared by ticking doesn't come back.
  expect(app.sent).toEqual([{ carf_crs_tins: [{ country: 'NLD', tin: '' }] }]);
});

test('the reason for having no tax number can still be given after saving', async () => {
  const app = await open({ country: 'NLD' }, () => ({ ...app.sent.at(-1) }));
  fireEvent.click(screen.getByTestId('no-tin'));
  await save();
  expect(app.sent).toEqual([{ carf_crs_tins: [{ country: 'NLD', tin: '' }] }]);
  // The answer read back has neither a number nor a reason, so the tick survives only because the
  // form remembers the rows it sent.
  expect(screen.getByTestId('no-tin').ariaChecked).toBe('true');
  expect(screen.getByTestId('no-tin-reason')).toBeTruthy();
});
