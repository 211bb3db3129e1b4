import type { BannedCountryStateRecord } from '../../src/api-client/types/records.ts';
import type { UserLegalInfoRecord } from '../../src/api-client/types/verification.ts';
import { TERMS_VERSION } from '../legalDocuments.ts';
import type { MethodTable } from './MethodTable.ts';

/** Which company serves the account, and from where it may not be used. */
export function legalMethods(): MethodTable {
  return {
    'private/get_user_legal_info': (_, { account }): UserLegalInfoRecord => ({
      entity: account.legalEntity,
      eligible_entities: [account.legalEntity],
      eligibility_blockers: [],
      accepted: { [account.legalEntity]: { general_terms: [{ version: TERMS_VERSION, accepted: account.createdAt }] } },
      to_accept: [],
    }),
    'private/get_banned_country_state': (_, { account }): BannedCountryStateRecord => ({
      banned: account.bannedCountryMessage !== '',
      message: account.bannedCountryMessage,
    }),
  };
}
