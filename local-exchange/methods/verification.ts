/*
 * Answers the calls about a user's identity checks: two public lists of options, and the account's
 * country, questionnaire and document checks. The private calls pass the account on to
 * `verification`, which keeps the state. Starting or cancelling a check returns `ok` without its
 * outcome.
 */
import type { VerificationStart } from '../../src/api-client/methods/verification.ts';
import type { IndividualFormRecord } from '../../src/api-client/types/verification.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { EXEMPTED_COUNTRIES, OPTION_LISTS } from '../verification/optionLists.ts';
import type { CheckType } from '../verification/VerificationDesk.ts';
import type { MethodTable } from './MethodTable.ts';

/**
 * The `workflow` number with which a client asks for an identity check by camera.
 */
const WITH_CAMERA = 201;

/** Option lists, which need no login. */
export const verificationListMethods: MethodTable = {
  'public/ui/kyc/get_enums': () => OPTION_LISTS,
  'public/list_exempted_zone_countries': () => EXEMPTED_COUNTRIES,
};

/** Questionnaires and document checks. */
export function verificationMethods({ verification }: Exchange): MethodTable {
  return {
    'private/get_kyc_country': (_, { account }) => verification.countryOf(account),
    'private/get_user_kyc_information': (_, { account }) => ({
      form_data: verification.fileOf(account).individual?.user_info ?? {},
    }),
    'private/submit_individual_form': (answers: IndividualFormRecord, { account }) => {
      // An object without any keys is refused before it can be submitted. Which answers are
      // present isn't checked here.
      const isUnreadable = Object.keys(answers).length === 0;
      if (isUnreadable) throw new ExchangeError(-32602, 'Invalid params', { reason: 'no answers' });
      verification.submit(account, answers);
      return 'ok';
    },
    'private/initialize_verification': ({ locale, ...start }: VerificationStart, { account, connection }) => {
      // Both conditions are needed: workflow 201 with a type other than `id` starts a check
      // without camera.
      const withCamera = start.type === 'id' && start.workflow === WITH_CAMERA;
      verification.start(account, start.type, { appHost: connection.host, locale, withCamera });
      return 'ok';
    },
    'private/cancel_verification': ({ type }: { type: CheckType }, { account }) => {
      verification.cancel(account, type);
      return 'ok';
    },
  };
}
