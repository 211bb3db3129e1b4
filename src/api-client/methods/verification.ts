/*
 * Maps the client's names for identity checks and legal documents to wire methods, over several
 * routes. Ordinary calls go through the connection with `send` or the helpers built on `rows.ts`.
 * Forms with files go through `postForm`, which rejects with the `error` from the body. Financial
 * proofs and `saveUbo` go through `postRaw` and `resultOf`, which reject with the HTTP response
 * itself. Error handling in a caller therefore depends on which route the entry uses.
 */
import { isNotImplementedError } from '../connection/apiErrors.ts';
import type { MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import type {
  IndividualFormRecord,
  KycEnumsRecord,
  LegalDocumentInfoRecord,
  LegalDocumentRecord,
  LegalDocumentType,
  LegalEntity,
  UserLegalInfoRecord,
} from '../types/verification.ts';
import { ask, type CallConnection, call, fetchBody, get, own, send } from './rows.ts';

/** `workflow` tells the vendor whether the user uploads a picture of the document or takes one. */
export type VerificationStart =
  { type: 'id'; workflow: 201 | 202; locale: string } | { type: 'residence'; document_type: string; locale: string };

/** Posts a form with files over HTTP. Rejects with the body's `error`. */
const postForm = (path: string) =>
  own([path], (connection) => async (params: MessageParams) => {
    // The body is an envelope: the caller gets its `result` alone, and an `error` in it becomes a
    // rejection.
    const body = await fetchBody<unknown>(connection, { path, method: 'post', params });
    if (!body || body.error) throw body?.error;
    return body.result;
  });

/**
 * `body` is undefined if the answer wasn't valid JSON. `response` is kept beside it for its
 * status, and is still unread.
 */
type RawAnswer = { response: Response; body: RestAnswer<unknown> | undefined };

/** Posts without the connection's `fetch`, which doesn't return the HTTP status. */
async function postRaw(
  connection: CallConnection,
  path: string,
  method: string,
  params: MessageParams,
): Promise<RawAnswer> {
  // `path` is appended to the endpoint as it stands, so it starts with a slash. The `method` in
  // the JSON body is the wire method, not the HTTP verb. The `?? ''` keeps the text "undefined"
  // out of the header when there is no token. If the request itself fails, the error from `fetch`
  // reaches the caller, not a response.
  const response = await fetch(connection.getRestApiEndpoint() + path, {
    method: 'POST',
    headers: {
      Authorization: `bearer ${connection.getAuthData()?.access_token ?? ''}`,
      'Content-Type': 'application/json',
    },
    body: JSON.stringify({ params, method }),
  });
  // Cloned, because the caller may get the response itself, still unread
  const body = await response
    .clone()
    .json()
    .catch(() => undefined);
  // Returned whatever the status is, so that `submitFinancialProofs` can look at the error before
  // `resultOf` turns it into a rejection.
  return { response, body };
}

/**
 * Throws the response, not the error in the body, so that the caller can read both status and
 * text. A status of 400 is a failure, and so is a 200 whose body has an `error` or isn't JSON.
 */
function resultOf({ response, body }: RawAnswer): unknown {
  if (!response.ok || !body || body.error) throw response;
  return body.result;
}

export const verificationCalls = {
  getKYCEnums: ask<KycEnumsRecord>('public/ui/kyc/get_enums'),
  getKYCInformation: ask<{ form_data: IndividualFormRecord }>('private/get_user_kyc_information'),
  submitIndividualForm: own(['private/submit_individual_form'], (connection) => async (form: IndividualFormRecord) => {
    // Stops an empty form before anything is sent, and accepts null or undefined as empty. Only
    // keys are counted, so a form with one key whose value is undefined passes. The function is
    // async, so the caller sees a rejected promise, not a synchronous throw.
    if (Object.keys(form ?? {}).length === 0) {
      throw new Error('Calling submitIndividualForm with empty params is not allowed');
    }
    return send(connection, 'private/submit_individual_form', form);
  }),
  saveInvestorExperience: call('private/save_investor_experience'),
  /** Returns the code of the country of residence, if known. */
  getKycCountry: ask<string | null>('/private/get_kyc_country'),
  initializeVerification: call<VerificationStart>('private/initialize_verification'),
  cancelVerification: call<{ type: VerificationStart['type'] }>('private/cancel_verification'),
  initializeUboVerification: call('private/initialize_ubo_verification'),
  setEligibilityBlocker: call<{ entity: LegalEntity; reason: string }, UserLegalInfoRecord>(
    'private/set_eligibility_blocker',
  ),
  submitKYCFile: postForm('/private/submit_kyc_file'),
  /** Falls back to the older path if the exchange doesn't know the new one yet. */
  submitFinancialProofs: own(
    ['/private/submit_individual_proofs', '/private/submit_financial_proofs'],
    (connection) => async (params: MessageParams) => {
      // Each of these serves as both the URL path and the method name in the body, whereas
      // `saveUbo` drops the leading slash from the method name.
      const [path, olderPath] = ['/private/submit_individual_proofs', '/private/submit_financial_proofs'];
      const answer = await postRaw(connection, path, path, params);
      // Only a "not implemented" error leads on to the older path. A success or another error ends
      // here, so proofs that the new path has accepted or refused aren't posted twice.
      if (!isNotImplementedError(answer.body?.error)) return resultOf(answer);
      return resultOf(await postRaw(connection, olderPath, olderPath, params));
    },
  ),
  getVerificationStatus: get('/private/get_verification_status'),
  setAccountType: call('private/set_account_type'),
  submitCorporateForm: postForm('/private/submit_corporate_form'),
  startCorporateVerification: ask('private/start_corporate_verification'),
  getCorporateUbos: ask('private/get_corporate_ubos'),
  saveUbo: own(
    ['/private/save_ubo'],
    (connection) => async (params: MessageParams) =>
      resultOf(await postRaw(connection, '/private/save_ubo', 'private/save_ubo', params)),
  ),
  removeUbo: call('private/remove_ubo'),
  deactivateUbo: call('private/deactivate_ubo'),
};

/**
 * Builds an entry that takes entity and type as two separate arguments and packs them into the
 * params. The current and the latest documents differ only in the wire method.
 */
const documentOf = (method: string) =>
  own(
    [method],
    (connection) => (entity: LegalEntity, type: LegalDocumentType) =>
      send<LegalDocumentRecord>(connection, method, { entity, type }),
  );

/**
 * `acceptLegalDocuments` needs the `type` and `version` of each document, which the two document
 * calls return. It hands `terms` on unfiltered, so passing whole records would include their other
 * fields too.
 */
export const legalCalls = {
  getUserLegalInfo: ask<UserLegalInfoRecord>('private/get_user_legal_info'),
  getLegalDocumentInfo: ask<LegalDocumentInfoRecord>('public/get_legal_document_info'),
  getCurrentLegalDocuments: documentOf('public/get_current_terms_of_service'),
  getLatestLegalDocuments: documentOf('public/get_latest_terms_of_service'),
  acceptLegalDocuments: own(
    ['private/set_accepted_tos'],
    (connection) => (entity: LegalEntity, terms: Pick<LegalDocumentRecord, 'type' | 'version'>[]) =>
      send(connection, 'private/set_accepted_tos', { entity, terms }),
  ),
  getAcceptedLegalDocuments: ask('private/get_accepted_tos'),
  getZolvantEntity: ask('private/get_zolvant_entity'),
  getEligibleEntities: ask('private/get_eligible_entities'),
  setConsent: call<{ value: boolean; action: string }>('private/set_consent'),
};
