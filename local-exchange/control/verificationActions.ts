import type {
  LegalEntity,
  UserLegalInfoRecord,
  VerificationStateRecord,
} from '../../src/api-client/types/verification.ts';
import type { Exchange } from '../Exchange.ts';
import type { VerificationFile } from '../verification/VerificationDesk.ts';

/** A user name, or the e-mail address of a main account. */
type AccountParam = { account: string };

/** What the exchange finds out about its users. */
export function verificationActions({ people, verification, legal }: Exchange) {
  return {
    /** Everything is answered and proved, or the user stands where a new one does. */
    setVerified({ account, verified }: AccountParam & { verified: boolean }): void {
      verification.setVerified(people.findAccount(account), verified);
    },
    /** Replaces the records that are given, and reports them. */
    setVerification({ account, ...records }: AccountParam & Partial<VerificationFile>): void {
      for (const name of Object.keys(records) as (keyof VerificationFile)[]) {
        verification.set(people.findAccount(account), name, records[name] ?? undefined);
      }
    },
    /** Asks the user to classify anew, or tells of a decision when there is one. */
    openClassificationRefresh({ account, ...refresh }: AccountParam & VerificationStateRecord['ic_refresh']): void {
      verification.refreshClassification(people.findAccount(account), refresh);
    },
    /** New terms of a company, in force at once. */
    publishTerms({ entity }: { entity: LegalEntity }): void {
      legal.publish(entity);
    },
    /** Members of the record of the company that serves the user, and of those that may. */
    setLegalInfo({ account, ...changes }: AccountParam & Partial<UserLegalInfoRecord>): void {
      legal.set(people.findAccount(account), changes);
    },
    readVerification({ account }: AccountParam): VerificationFile {
      return verification.fileOf(people.findAccount(account));
    },
  };
}
