import type {
  LegalDocumentInfoRecord,
  LegalDocumentRecord,
  LegalDocumentType,
  LegalEntity,
  UserLegalInfoRecord,
} from '../../src/api-client/types/verification.ts';
import type { Account } from '../accounts/Account.ts';
import type { Clock } from '../Clock.ts';
import { ExchangeError } from '../ExchangeError.ts';

const PAGES = 'https://www.zolvant.example/legal';

type LegalFile = Omit<UserLegalInfoRecord, 'to_accept'>;
type Terms = Pick<LegalDocumentRecord, 'type' | 'version'>;

const refuse = (reason: string) => new ExchangeError(13028, 'request_cannot_be_completed', { reason });

/** Terms of the exchange's companies, and which version each user accepted. Subaccounts share their main account's. */
export class LegalDesk {
  /** Current version of each company's terms. Versions count up from 1. */
  private readonly inForce: Record<LegalEntity, { version: number; effective_date: number }> = {
    panama: { version: 1, effective_date: Date.UTC(2024, 0, 1) },
    dubai: { version: 1, effective_date: Date.UTC(2025, 0, 1) },
  };
  private readonly files = new Map<Account, LegalFile>();
  private readonly clock: Clock;
  private readonly accounts: readonly Account[];

  constructor(clock: Clock, accounts: readonly Account[]) {
    this.clock = clock;
    this.accounts = accounts;
  }

  document({ entity, type }: Pick<LegalDocumentRecord, 'entity' | 'type'>): LegalDocumentRecord {
    const page = `${PAGES}/${entity}/${type}`;
    return { type, entity, ...this.inForce[entity], current: true, urls: { pdf: `${page}.pdf`, html: page } };
  }

  /** All published documents. Current and latest versions are the same. */
  get documents(): LegalDocumentInfoRecord {
    const of = (entity: LegalEntity, ...types: LegalDocumentType[]) => {
      const documents = Object.fromEntries(types.map((type) => [type, this.document({ entity, type })]));
      return { current: documents, latest: documents };
    };
    return { panama: of('panama', 'general_terms'), dubai: of('dubai', 'general_terms', 'rulebook') };
  }

  /** Publishes new terms, effective immediately. Nobody has accepted them yet. */
  publish(entity: LegalEntity): void {
    // Creates missing files first, so that those users count as having accepted the previous version
    for (const account of this.accounts) this.fileOf(account);
    this.inForce[entity] = { version: this.inForce[entity].version + 1, effective_date: this.clock.now() };
  }

  infoOf(account: Account): UserLegalInfoRecord {
    const file = this.fileOf(account);
    const { entity } = file;
    const isAccepted = file.accepted[entity]?.general_terms.some(
      ({ version }) => version === this.inForce[entity].version,
    );
    return { ...file, to_accept: isAccepted ? [] : [{ entity, type: 'general_terms' }] };
  }

  set(account: Account, changes: Partial<LegalFile>): void {
    Object.assign(this.fileOf(account), changes);
  }

  /** Accepts old versions, too, without effect. Accepting another company's terms moves the user to that company. */
  accept(account: Account, entity: LegalEntity, terms: readonly Terms[]): void {
    const file = this.fileOf(account);
    if (!file.eligible_entities.includes(entity)) throw refuse('not_eligible');
    const general = terms.find(({ type }) => type === 'general_terms');
    if (!general || Number(general.version) > this.inForce[entity].version) throw refuse('unknown_terms');
    const before = file.accepted[entity]?.general_terms ?? [];
    const general_terms = [...before, { version: general.version, accepted: this.clock.now() }];
    const isMove = file.entity !== entity;
    this.set(account, {
      accepted: { ...file.accepted, [entity]: { general_terms } },
      ...(isMove && { entity, entity_last_update: this.clock.now() }),
    });
  }

  /** Makes this company the only one that serves the user, with its terms accepted. */
  serve({ main }: Account, entity: LegalEntity, since = this.clock.now()): LegalFile {
    const file = {
      entity,
      entity_last_update: since,
      eligible_entities: [entity],
      eligibility_blockers: [],
      accepted: { [entity]: { general_terms: [{ version: this.inForce[entity].version, accepted: since }] } },
    };
    this.files.set(main, file);
    return file;
  }

  private fileOf({ main }: Account): LegalFile {
    return this.files.get(main) ?? this.serve(main, 'panama', main.createdAt);
  }
}
