/** @jest-environment node */
import type { JsonRpcError } from '../../src/api-client/types/errors.ts';
import type { TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import type { IndividualFormRecord } from '../../src/api-client/types/verification.ts';
import { type RunningExchange, startExchange } from '../server.ts';
import { addressFor } from '../wallet/addresses.ts';
import { DEMO_ANSWERS } from './demoAnswers.ts';

/**
 * The tests share this user and one exchange, so changes last into the next test unless it resets
 * them.
 */
const account = 'srp_user';
let exchange: RunningExchange;
let tokens: TokenSetRecord;

beforeAll(async () => {
  exchange = await startExchange({ markets: { strikes: 3 } });
  tokens = exchange.control.startSession({ account, name: 'test' }).tokens;
});
afterAll(() => exchange.close());

/**
 * Returns the reason of a refusal or else the result, so a test can compare either with a plain
 * value.
 */
async function ask(method: string, params: object = {}): Promise<unknown> {
  const response = await fetch(`${exchange.url}/api/v2`, {
    method: 'POST',
    headers: { authorization: `Bearer ${tokens.access_token}` },
    body: JSON.stringify({ method, params }),
  });
  const { result, error }: { result: unknown; error?: JsonRpcError } = await response.json();
  return (error?.data as { reason?: string } | undefined)?.reason ?? result;
}
const file = () => exchange.control.readVerification({ account });
/**
 * Moves the exchange's clock instead of sleeping, so a review of 60 s takes no real time.
 */
const pass = (ms: number) => exchange.control.moveClock({ ms });
const openId = () => ask('private/initialize_verification', { type: 'id', workflow: 202, locale: 'en' });
const openResidence = () =>
  ask('private/initialize_verification', { type: 'residence', document_type: 'UB', locale: 'en' });
/** Sends the page's request. Only browsers resolve the vendor's host name to this machine. */
const atVendor = async (url = '', method = 'GET') =>
  (await fetch(url.replace('id-check.localhost', 'localhost'), { method })).status;

test('a new user becomes verified by answers, an ID and a proof of residence', async () => {
  // Starts from empty records, whatever the user had before.
  exchange.control.setVerified({ account, verified: false });
  expect(await ask('private/create_deposit_address', { currency: 'XRP' })).toBe('unverified');
  const address = { currency: 'SOL', type: 'withdrawal', address: addressFor('SOL', 'new') };
  expect(await ask('private/add_to_address_book', address)).toBe('unverified');
  expect(await ask('private/get_kyc_country')).toBeNull();
  // No personal answers are stored yet, and that is checked before the order of the steps.
  expect(await openId()).toBe('missing_verification_data');
  await ask('private/submit_individual_form', DEMO_ANSWERS);
  // The demo answers include the personal ones, which raises the level from 'none' to 0.
  expect(file()).toMatchObject({ level: { level: 0 }, state: { status: 'pending', status_info: 300 } });
  // The answers suffice, but a residence check also needs a successful ID.
  expect(await openResidence()).toBe('step_not_available');

  expect(await openId()).toBe('ok');
  // Refused before the record has turned pending, because the check itself is already registered.
  expect(await openId()).toBe('verification_in_progress');
  // Exactly the opening delay: a result due at the current time is applied.
  pass(100);
  const url = file().id?.url;
  // The 24 characters are the 12 random bytes of the code in hexadecimal.
  expect(url).toMatch(/^http:\/\/id-check\.localhost:\d+\/id-check\/\w{24}$/);
  await ask('private/cancel_verification', { type: 'id' });
  expect(file().id).toEqual({ status: 'error', error_code: 6 });
  // Cancelling has removed the code, so the old page no longer accepts a document.
  expect(await atVendor(url, 'POST')).toBe(410);

  await openId();
  pass(100);
  expect(await atVendor(file().id?.url)).toBe(200);
  expect(await atVendor(file().id?.url, 'POST')).toBe(200);
  // The upload replaces the record, so the page address is gone from it.
  expect(file().id).toEqual({ status: 'pending' });
  pass(60_000);
  // An approved ID alone leaves the level at 0.
  expect(file()).toMatchObject({ id: { status: 'success' }, level: { level: 0 } });

  await openResidence();
  pass(100);
  await atVendor(file().residence?.url, 'POST');
  pass(5000);
  // The intermediate result of a residence check: error 19 on the record puts the overall state
  // into review.
  expect(file()).toMatchObject({ residence: { status: 'error', error_code: 19 }, state: { status: 'review' } });
  // Together with the 5 s above this makes 60 s since the upload, when the approval is due.
  pass(55_000);
  expect(file()).toMatchObject({ residence: { status: 'success' }, state: { status: 'success' }, level: { level: 1 } });
  expect(await ask('private/get_kyc_country')).toBe('NLD');
  expect(await ask('private/create_deposit_address', { currency: 'XRP' })).toMatchObject({
    address: expect.any(String),
  });
});

test('new terms have to be accepted again, and accepting those of another company moves the user there', async () => {
  const info = () => ask('private/get_user_legal_info');
  const accept = (version: number) =>
    ask('private/set_accepted_tos', { entity: 'dubai', terms: [{ type: 'general_terms', version }] });
  const dubaiTerms = [{ entity: 'dubai', type: 'general_terms' }];
  expect(await info()).toMatchObject({ entity: 'dubai', to_accept: [] });
  exchange.control.publishTerms({ entity: 'dubai' });
  // Version 1 is still a known version, but accepting it does not settle the newly published
  // terms. Version 2 does, and version 3 does not exist yet.
  await accept(1);
  expect(await info()).toMatchObject({ to_accept: dubaiTerms });
  await accept(2);
  expect(await info()).toMatchObject({ to_accept: [] });
  expect(await accept(3)).toBe('unknown_terms');

  const consent = () => ask('private/set_consent', { value: true, action: 'investor_classification_refresh' });
  // The state has no classification refresh at this point, so there is nothing to consent to.
  expect(await consent()).toBe('no_consent_due');
  exchange.control.openClassificationRefresh({ account, decision: 'retail_investor_and_panama_migration' });
  await consent();
  expect(file().state.ic_refresh?.consent).toBe('accepted');
  // The consent alone moves the user, with no terms left to accept.
  expect(await info()).toMatchObject({ entity: 'panama', to_accept: [] });
  // After the move 'dubai' is no longer open to the user. Once it is listed as eligible, the same
  // call succeeds and moves them back.
  expect(await accept(2)).toBe('not_eligible');
  exchange.control.setLegalInfo({ account, eligible_entities: ['panama', 'dubai'] });
  await accept(2);
  expect(await info()).toMatchObject({ entity: 'dubai', to_accept: [] });
});

test('users below the income and asset thresholds become retail investors, which completes their renewal', async () => {
  exchange.control.setVerified({ account, verified: true });
  exchange.control.setLegalInfo({ account, entity: 'dubai' });
  const before = file().individual?.user_info;
  exchange.control.openClassificationRefresh({ account });
  // These two are the classification answers that DEMO_ANSWERS contains. Both of its files are
  // proofs of classification, so `files` ends up empty.
  const { investor_experience, annual_income_above_threshold, ...others } = before ?? {};
  expect(file().individual?.user_info).toEqual({ ...others, files: {} });
  // Consent and answers arrive together. The consent is stored first, which leads to the migration
  // decision below.
  await ask('private/submit_individual_form', {
    ...{ annual_income_above_threshold: false, net_assets_above_threshold: false },
    investor_classification_refresh_consent: true,
  });
  expect(file().individual?.user_info).toMatchObject({ investor_classification: 1 });
  expect(file().state.ic_refresh).toEqual({
    consent: 'accepted',
    decision: 'retail_investor_and_panama_migration',
    completed_on: expect.any(Number),
  });
});

test('tax residences that do not match the other answers need an explanation', async () => {
  exchange.control.setVerified({ account, verified: true });
  const save = (answers: IndividualFormRecord) => ask('private/submit_individual_form', answers);
  const indicia = () => file().individual?.user_info.carf_crs_tin_indicia;
  await save({ carf_crs_tins: [{ country: 'NLD', tin: '1' }] });
  // 'NLD' is both the residence and the birth country of the demo user, so one row explains both.
  expect(indicia()).toEqual([]);
  await save({ carf_crs_tins: [{ country: 'JPN', tin: '1' }] });
  // Now 'JPN' matches neither country, and 'NLD' is missing once as residence and once as
  // birthplace. The order is that in which findIndicia() adds them.
  const found = [
    { country: 'JPN', reason: 1, explanation: '' },
    { country: 'NLD', reason: 2, explanation: '' },
    { country: 'NLD', reason: 3, explanation: '' },
  ] as const;
  expect(indicia()).toEqual(found);
  const explained = found.map((one) => ({ ...one, explanation: 'Moved' }));
  // Sent without tax rows, so the explanations are stored as given and not recomputed.
  await save({ carf_crs_tin_indicia: explained });
  // Only the number changes. Country and reason stay the same, so the recomputed entries keep
  // their explanations.
  await save({ carf_crs_tins: [{ country: 'JPN', tin: '2' }] });
  expect(indicia()).toEqual(explained);
});
