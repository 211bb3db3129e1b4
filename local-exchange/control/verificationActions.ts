import type { Exchange } from '../Exchange.ts';
import type { VerificationFile } from '../verification/VerificationDesk.ts';

/** A user name, or the e-mail address of a main account. */
type Whose = { account: string };

/** What the exchange finds out about its users. */
export function verificationActions({ people, verification }: Exchange) {
  return {
    /** Everything is answered and proved, or the user stands where a new one does. */
    setVerified({ account, verified }: Whose & { verified: boolean }): void {
      verification.setVerified(people.findAccount(account), verified);
    },
    /** Replaces the records that are given, and reports them. */
    setVerification({ account, ...records }: Whose & Partial<VerificationFile>): void {
      for (const name of Object.keys(records) as (keyof VerificationFile)[]) {
        verification.set(people.findAccount(account), name, records[name] ?? undefined);
      }
    },
    readVerification({ account }: Whose): VerificationFile {
      return verification.fileOf(people.findAccount(account));
    },
  };
}
