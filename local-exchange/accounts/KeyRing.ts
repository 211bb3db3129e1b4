import type { SecurityKeyAssignment, SecurityKeyRecord } from '../../src/api-client/types/security.ts';
import { isSignedBy, type Passkey } from './passkeys.ts';
import { isTotpCode } from './totp.ts';

/** Base32 secret of an authenticator app, or a passkey. */
type KeySecret = { totp: string } | Passkey;

type Entry = { record: SecurityKeyRecord; secret: KeySecret };

/** The second factors of a user, each assigned to one or more purposes. */
export class KeyRing {
  private entries: Entry[] = [];
  private lastId = 0;

  get records(): SecurityKeyRecord[] {
    return this.entries.map(({ record }) => record);
  }

  add(name: string, secret: KeySecret, timestamp: number, assignments: SecurityKeyAssignment[]): void {
    const record: SecurityKeyRecord = {
      id: ++this.lastId,
      name,
      type: 'totp' in secret ? 'tfa' : 'u2f',
      timestamp,
      assignments: assignments.map((assignment) => ({ assignment })),
    };
    this.entries.push({ record, secret });
  }

  remove(id: number): void {
    this.entries = this.entries.filter(({ record }) => record.id !== id);
  }

  /** The keys assigned to a purpose, as listed in a request for a second factor. */
  keysFor(purpose: SecurityKeyAssignment): { type: string; name: string; credential_id?: string }[] {
    return this.entriesFor(purpose).map(({ record: { type, name }, secret }) => {
      return 'totp' in secret ? { type, name } : { type, name, credential_id: secret.credentialId };
    });
  }

  /** Checks a code, or a passkey's signature of the challenge, against the keys assigned to a purpose. */
  isConfirmed(purpose: SecurityKeyAssignment, challenge: string, answer: unknown, now: number): boolean {
    return this.entriesFor(purpose).some(({ secret }) => {
      if ('totp' in secret) return isTotpCode(secret.totp, answer, now);
      return typeof answer === 'object' && answer !== null && isSignedBy(secret, challenge, answer);
    });
  }

  private entriesFor(purpose: SecurityKeyAssignment): Entry[] {
    return this.entries.filter(({ record }) => record.assignments?.some(({ assignment }) => assignment === purpose));
  }
}
