import type {
  LegalEntity,
  UserLegalInfoRecord,
  VerificationStateRecord,
} from '../../src/api-client/types/verification.ts';
import type { Exchange } from '../Exchange.ts';
import type { VerificationFile } from '../verification/VerificationDesk.ts';
import type { AccountParam } from './AccountParam.ts';

/** Results of identity checks, classifications and legal terms. */
export function verificationActions({ people, verification, legal }: Exchange) {
  return {
    /** Makes the user fully verified, or resets them to a new user. */
    setVerified({ account, verified }: AccountParam & { verified: boolean }): void {
      verification.setVerified(people.findAccount(account), verified);
    },
    /** Replaces the given records and notifies the user. */
    setVerification({ account, ...records }: AccountParam & Partial<VerificationFile>): void {
      for (const name of Object.keys(records) as (keyof VerificationFile)[]) {
        verification.set(people.findAccount(account), name, records[name] ?? undefined);
      }
    },
    /** Asks the user to renew their investor classification, or reports the given decision. */
    openClassificationRefresh({ account, ...refresh }: AccountParam & VerificationStateRecord['ic_refresh']): void {
      verification.refreshClassification(people.findAccount(account), refresh);
    },
    /** Publishes new terms of a company, effective immediately. */
    publishTerms({ entity }: { entity: LegalEntity }): void {
      legal.publish(entity);
    },
    /** Changes which companies serve or may serve the user, and which terms are accepted. */
    setLegalInfo({ account, ...changes }: AccountParam & Partial<UserLegalInfoRecord>): void {
      legal.set(people.findAccount(account), changes);
    },
    readVerification({ account }: AccountParam): VerificationFile {
      return verification.fileOf(people.findAccount(account));
    },
  };
}
