/*
 * Serves legal documents and keeps an account's legal state, in two tables: one works without an
 * account, the other on the calling account. Documents and accepted terms are left to `legal`, and
 * consent to `verification`. The country ban is read from the account, where the flag is derived
 * from the message, so that the two can't disagree.
 */
import type { BannedCountryStateRecord } from '../../src/api-client/types/records.ts';
import type { LegalDocumentRecord, LegalEntity } from '../../src/api-client/types/verification.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/**
 * One call can accept several documents, each named by type and version, but all for the same
 * entity.
 */
type Acceptance = { entity: LegalEntity; terms: Pick<LegalDocumentRecord, 'type' | 'version'>[] };

/** Public terms and legal documents. */
export const legalDocumentMethods = ({ legal }: Exchange): MethodTable => ({
  'public/get_current_terms_of_service': (which) => legal.document(which),
  'public/get_latest_terms_of_service': (which) => legal.document(which),
  'public/get_legal_document_info': () => legal.documents,
});

/** The company that serves the account, accepted terms, and restricted countries. */
export function legalMethods({ legal, verification }: Exchange): MethodTable {
  return {
    'private/get_user_legal_info': (_, { account }) => legal.infoOf(account),
    'private/set_accepted_tos': ({ entity, terms }: Acceptance, { account }) => {
      legal.accept(account, entity, terms);
      return 'ok';
    },
    'private/set_consent': ({ value, action }: { value: boolean; action: string }, { account }) => {
      // The type isn't enforced on a request, so it is checked here: the string 'false' would
      // count as true in a condition.
      if (action !== 'investor_classification_refresh' || typeof value !== 'boolean') {
        throw new ExchangeError(-32602, 'Invalid params', { reason: 'unknown consent' });
      }
      verification.consent(account, value);
      return 'ok';
    },
    'private/get_banned_country_state': (_, { account }): BannedCountryStateRecord => ({
      banned: account.bannedCountryMessage !== '',
      message: account.bannedCountryMessage,
    }),
  };
}
