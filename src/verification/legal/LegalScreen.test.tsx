/*
 * Renders the legal page in a test app with canned answers and checks what the user reads and
 * sends. A table covers the kinds of account, another test makes one request at a time fail, and
 * the last follows an acceptance during which new terms come out. They share `open`, which logs
 * in, renders and then announces the classification. It also hands back the answers, so that a
 * test can change what the next load returns.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { LegalDocumentInfoRecord, LegalEntity, UserLegalInfoRecord } from '../../api-client/types/verification';
import { Screens } from '../../navigation/routes';
import { createTestApp } from '../../testing/createTestApp';
import { LegalScreen } from './LegalScreen';

/**
 * With initial metrics the provider renders its children at once; without them it waits for a
 * measurement that doesn't come in a test.
 */
const PHONE = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/**
 * Builds the documents of both companies in one version. Months count from 0, so 6 is July: the
 * terms apply from 1 Jul 2024 in Panama and from 1 Jul 2025 in Dubai, the dates that the table
 * below looks for.
 */
const publish = (version: number): LegalDocumentInfoRecord => {
  const document = (entity: LegalEntity, type: 'general_terms' | 'rulebook', year: number) => {
    const urls = { pdf: '', html: '' };
    return { [type]: { type, entity, version, current: true, effective_date: Date.UTC(year, 6, 1), urls } };
  };
  // The null stands for a company without a rulebook, which has to be filtered out before
  // documents are listed; the cast is needed because the type only allows undefined.
  const panama = { ...document('panama', 'general_terms', 2024), rulebook: null as unknown as undefined };
  const dubai = { ...document('dubai', 'general_terms', 2025), ...document('dubai', 'rulebook', 2025) };
  return { panama: { current: panama, latest: panama }, dubai: { current: dubai, latest: dubai } };
};

/**
 * Lists just the general terms as accepted, not the rulebook.
 */
const accepting = (entity: LegalEntity, version: number) => ({
  [entity]: { general_terms: [{ version, accepted: 1 }] },
});

/** A user of the company in Panama who has accepted its terms. */
const PANAMA: UserLegalInfoRecord = {
  entity: 'panama',
  entity_last_update: Date.UTC(2025, 0, 2),
  eligible_entities: ['panama'],
  eligibility_blockers: [],
  accepted: accepting('panama', 1),
  to_accept: [],
};
/**
 * Still served from Panama and with only those terms accepted, so the ones in Dubai remain to be
 * accepted.
 */
const ELIGIBLE: UserLegalInfoRecord = { ...PANAMA, eligible_entities: ['panama', 'dubai'] };
const DUBAI: UserLegalInfoRecord = { ...ELIGIBLE, entity: 'dubai', accepted: accepting('dubai', 1) };

/**
 * A classification of null makes an account that isn't verified. `changes` is spread last, so a
 * case can replace any answer, even with a function that rejects.
 */
async function open(info: UserLegalInfoRecord, investor_classification: number | null, country = 'NLD', changes = {}) {
  const answers = {
    'private/get_user_legal_info': info as unknown,
    'public/get_legal_document_info': publish(1) as unknown,
    'public/ui/kyc/get_enums': { investor_classification: [{ code: 2, label: 'qualifiedInvestor' }] },
    '/private/get_kyc_country': country,
    'private/set_accepted_tos': 'ok' as unknown,
    ...changes,
  };
  // The app gets this very object, and tests assign to its entries after rendering to change later
  // answers.
  const app = createTestApp(answers);
  app.config.featureToggles.isUAEReduceOnlyEnabled = true;
  await app.logIn();
  // The page asks for a main account with write access. This has to follow the login: without
  // session data the scope would be written to a throwaway object.
  Object.assign(app.client.mainConnection.authData ?? {}, { scope: 'account:read_write mainaccount' });
  const accept = jest.spyOn(app.client, 'acceptLegalDocuments');
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationRouteContext value={{ key: 'legal', name: Screens.Legal }}>
        <LegalScreen />
      </NavigationRouteContext>
    </SafeAreaProvider>,
    app,
  );
  // The classification arrives after the first render, as a notification; the empty act then lets
  // pending answers and state updates settle.
  app.notify('verification.level', { type: 'individual', level: 1 });
  app.notify('verification.individual', { user_info: { investor_classification } });
  await act(async () => {});
  return { ...app, answers, accept };
}

// Failed loads and the unexpected state log errors on purpose, so the console is muted.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

const BROKER = /You have been onboarded onto the Zolvant broker in Panama/;
const MEMBER = 'You are now a member of Zolvant FZE.';
const TERMS = 'I agree to the Exchange Membership Terms';
const TRANSFER = 'I consent to the transfer';

// Each row gives a title, the user's legal record, the classification, the texts to expect and, if
// it isn't the Netherlands, the country. Classification 1 is retail; 2 has a label in the canned
// lists.
test.each<[string, UserLegalInfoRecord, number | null, (string | RegExp)[], string?]>([
  ['without a classification', PANAMA, null, [BROKER, /complete our KYC process/, /applicable as of 1 Jul 2024/]],
  ['of a retail investor', ELIGIBLE, 1, [BROKER, /applicable as of 1 Jul 2024/]],
  ['of a retail investor in the UAE', ELIGIBLE, 1, [BROKER, /Reduce Only mode per 29 Sep 2024/], 'ARE'],
  ['in custody', { ...ELIGIBLE, eligibility_blockers: ['custody'] }, 2, [BROKER, /outside custodian/]],
  ['that may move to Dubai', ELIGIBLE, 2, [BROKER, /applicable as of 1 Jul 2024/, /as of 1 Jul 2025/, TERMS, TRANSFER]],
  ['that may not move', { ...PANAMA, accepted: {} }, 2, [BROKER, /applicable as of 1 Jul 2024/]],
  ['in Dubai', DUBAI, 2, [MEMBER, /moved .* on 2 Jan 2025/]],
  ['in Dubai, with new terms', { ...DUBAI, accepted: accepting('dubai', 0) }, 2, [MEMBER, TERMS]],
  ['of a retail investor in Dubai', DUBAI, 1, [MEMBER]],
  ['in an unexpected state', PANAMA, 2, []],
])('the legal page for an account %s', async (...row) => {
  // Checks both directions: no expected text is missing, and none of the typical texts appears
  // unless expected. Patterns are compared as strings because two equal regular expression
  // literals are different objects. The row that expects nothing thus proves that all of these
  // texts are absent.
  const [, info, classification, expected, country] = row;
  await open(info, classification, country);
  const parts = [BROKER, MEMBER, TERMS, TRANSFER, /outside custodian/, /complete our KYC process/];
  const text = document.body.textContent ?? '';
  const isShown = (part: string | RegExp) => text.search(part) >= 0;
  expect(expected.filter((part) => !isShown(part))).toEqual([]);
  expect(parts.filter(isShown)).toEqual(parts.filter((part) => expected.some((one) => String(one) === String(part))));
});

test.each(['private/get_user_legal_info', 'public/get_legal_document_info'])(
  'without an answer to %s, the legal page only says that loading failed',
  async (method) => {
    // The account is a member in Dubai, so any text about its status would show up in the
    // comparison with the whole page. One failed request is enough to hide it.
    const refuse = () => Promise.reject({ code: 11051, message: 'maintenance' });
    await open(DUBAI, 2, 'NLD', { [method]: refuse });
    expect(document.body.textContent).toBe('Something went wrong when refreshingPrivacy Notice');
  },
);

test('the accepted versions are those on screen, and new terms reset the checkboxes', async () => {
  const { answers, accept } = await open(ELIGIBLE, 2);
  const box = (name: RegExp) => screen.getByRole<HTMLInputElement>('checkbox', { name });
  const button = () => screen.getByTestId('accept-legal-documents');
  const tick = () => {
    for (const name of [/I agree/, /I consent/]) fireEvent.click(box(name));
  };
  // Both boxes are ticked, then the consent is taken back to show that the terms alone don't
  // enable the button.
  tick();
  fireEvent.click(box(/I consent/));
  expect(button().ariaDisabled).toBe('true');
  fireEvent.click(box(/I consent/));

  // Set before the click, so that the reload after the acceptance finds the account in Dubai with
  // version 1 accepted and version 2 published.
  answers['public/get_legal_document_info'] = publish(2);
  answers['private/get_user_legal_info'] = { ...DUBAI, accepted: accepting('dubai', 1) };
  fireEvent.click(button());
  // A second press while the first is being sent must not send anything: one call is expected,
  // with version 1, which was on screen.
  fireEvent.click(button());
  await act(async () => {});
  const terms = (version: number) => ['general_terms', 'rulebook'].map((type) => ({ type, version }));
  expect(accept.mock.calls).toEqual([['dubai', terms(1)]]);
  expect(box(/I agree/).ariaChecked).toBe('false');

  // One tick is enough now, since a member has no transfer to consent to. Once version 2 is
  // recorded as accepted, the form goes away.
  fireEvent.click(box(/I agree/));
  answers['private/get_user_legal_info'] = { ...DUBAI, accepted: accepting('dubai', 2) };
  fireEvent.click(button());
  await act(async () => {});
  expect(accept).toHaveBeenLastCalledWith('dubai', terms(2));
  expect(screen.queryByTestId('accept-legal-documents')).toBeNull();
});
