/*
 * Keeps one set of verification records per main account and moves it from answers, through an ID
 * check and a residence check, to success. Results that take time are queued in `due` and take
 * effect when tick() finds the clock far enough, so tick() has to be called as time passes.
 * start() queues the page address and upload() queues the outcome. set() drops whatever is still
 * queued or open for a check whose record it replaces, which is why callers store a record first
 * and queue results after it. Changes are published to the accounts that share the main account.
 */
import { randomBytes } from 'node:crypto';
import type {
  IndividualFormRecord,
  VerificationCheckRecord,
  VerificationCorporateRecord,
  VerificationIndividualRecord,
  VerificationLevelRecord,
  VerificationStateRecord,
} from '../../src/api-client/types/verification.ts';
import type { Account } from '../accounts/Account.ts';
import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { DEMO_ANSWERS } from './demoAnswers.ts';
import { findIndicia } from './findIndicia.ts';
import type { LegalDesk } from './LegalDesk.ts';
import { vendorAddress } from './vendorAddress.ts';

/** Verification records of a user, by the last part of the channel that reports each. */
export type VerificationFile = {
  level: VerificationLevelRecord;
  state: VerificationStateRecord;
  individual?: VerificationIndividualRecord;
  corporate?: VerificationCorporateRecord;
  id?: VerificationCheckRecord;
  residence?: VerificationCheckRecord;
};

export type CheckType = 'id' | 'residence';

/**
 * setVerified() walks this list, so a record that the new file lacks is cleared and published too.
 */
const RECORD_NAMES = ['level', 'state', 'individual', 'corporate', 'id', 'residence'] as const;
type RecordName = (typeof RECORD_NAMES)[number];

/** An ID or residence check that is open at the vendor. */
export type Check = {
  main: Account;
  type: CheckType;
  /** Host of the app, which the vendor's page returns to. */
  appHost: string;
  locale: string;
  withCamera: boolean;
};

type Dependencies = { clock: Clock; accounts: readonly Account[]; publish: Publish; legal: LegalDesk };

/**
 * `record` replaces the user's record of that type once the clock reaches `at`.
 */
type Due = { main: Account; type: CheckType; at: number; record: VerificationCheckRecord };

/** Until the vendor has created the check's page. */
const OPENING_MS = 100;
/** Until a proof of residence has arrived at the exchange for review. */
const ARRIVAL_MS = 5000;
/** Until an ID or a proof of residence is approved. */
const REVIEW_MS = 60_000;

/**
 * Without these answers the level stays 'none' and no check can start.
 */
const PERSONAL = [
  ...['first_name', 'last_name', 'street_name', 'building_number', 'city'],
  ...['date_of_birth', 'country', 'nationality', 'country_of_birth'],
] as const;
/**
 * Needed for starting an ID check, but not for reaching level 0.
 */
const FINANCIAL = [
  ...['purpose_of_account', 'estimated_net_worth', 'estimated_annual_income'],
  ...['employment_status', 'job_industry', 'intended_number_of_trades'],
] as const;

/**
 * Dropped from the answers when a classification refresh starts without a decision, so that they
 * have to be given again.
 */
const CLASSIFICATION = ['investor_experience', 'annual_income_above_threshold', 'net_assets_above_threshold'];
/**
 * Tested against the keys of `files`. The anchors keep proofs with other names out of the removal.
 */
const CLASSIFICATION_PROOF = /^proof_of_(product_experience|professional_experience|annual_income|net_assets_\w+)$/;

/**
 * Matches 'retailInvestor', the first label of `investor_classification` in OPTION_LISTS.
 */
const RETAIL_INVESTOR = 1;

/**
 * Compares with false strictly, so an unanswered question does not make someone a retail investor.
 */
const isRetail = ({ annual_income_above_threshold, net_assets_above_threshold }: IndividualFormRecord) =>
  annual_income_above_threshold === false && net_assets_above_threshold === false;

/**
 * These refusals share one code and message, and `reason` tells them apart.
 */
const impossible = (reason: string) => new ExchangeError(13028, 'request_cannot_be_completed', { reason });

/** Records of a new user. */
const newFile = (): VerificationFile => ({
  level: { type: 'individual', level: 'none' },
  state: { status: 'uninitialized' },
});

/**
 * The clone gives each user their own answers, including nested lists and files, so that
 * DEMO_ANSWERS stays unchanged.
 */
const verifiedFile = (): VerificationFile => ({
  level: { type: 'individual', level: 1 },
  state: { status: 'success' },
  individual: { user_info: structuredClone(DEMO_ANSWERS) },
  id: { status: 'success' },
  residence: { status: 'success' },
});

/** Verifies users' identities. Subaccounts share the records of their main account. */
export class VerificationDesk {
  private readonly files = new Map<Account, VerificationFile>();
  /** By the code in the address of the vendor's page. */
  private readonly checks = new Map<string, Check>();
  /**
   * In the order of queueing, not sorted by time.
   */
  private due: Due[] = [];
  private readonly clock: Clock;
  private readonly accounts: readonly Account[];
  private readonly publish: Publish;
  private readonly legal: LegalDesk;

  constructor({ clock, accounts, publish, legal }: Dependencies) {
    this.clock = clock;
    this.accounts = accounts;
    this.publish = publish;
    this.legal = legal;
  }

  /**
   * Creates and stores the file on first use, so callers can change the returned object and the
   * change is kept.
   */
  fileOf({ main }: Account): VerificationFile {
    const file = this.files.get(main) ?? newFile();
    this.files.set(main, file);
    return file;
  }

  /**
   * Level 0, reached with the personal answers alone, does not count as verified.
   */
  isVerified(account: Account): boolean {
    return this.fileOf(account).level.level === 1;
  }

  /** Country code, once the residence is verified. */
  countryOf(account: Account): string | null {
    const { residence, individual } = this.fileOf(account);
    return (residence?.status === 'success' && individual?.user_info.country) || null;
  }

  /** Makes the user fully verified, or resets them to a new user. */
  setVerified(account: Account, isVerified: boolean): void {
    // Going through set() also ends open checks and drops their queued results, which could
    // otherwise change the new file later.
    const file = isVerified ? verifiedFile() : newFile();
    for (const name of RECORD_NAMES) this.set(account, name, file[name]);
  }

  /** Replaces a record, or removes it if `record` is undefined. */
  set<Name extends RecordName>({ main }: Account, name: Name, record: VerificationFile[Name] | undefined): void {
    // Runs before the new record is stored, so a result queued for the old check can't overwrite
    // it. It also makes the code of an open page unknown.
    if (name === 'id' || name === 'residence') this.forget(main, name);
    Object.assign(this.fileOf(main), { [name]: record });
    this.report(main, name);
  }

  /** Merges new answers into the earlier ones. */
  submit(
    { main }: Account,
    { investor_classification_refresh_consent: consent, ...answers }: IndividualFormRecord,
  ): void {
    // Comes first because endRefresh() below reads the stored consent, and because a refused
    // consent then leaves the answers untouched.
    if (consent !== undefined) this.consent(main, consent);
    const file = this.fileOf(main);
    const user_info = { ...file.individual?.user_info, ...answers };
    // Uses the merged answers, so the countries and explanations of earlier submissions count.
    // Without tax rows in this submission, the stored indicia stay or are taken as sent.
    if (answers.carf_crs_tins) user_info.carf_crs_tin_indicia = findIndicia(user_info);
    // Looks at the new answers alone: both thresholds have to be denied in the same submission.
    if (isRetail(answers)) {
      user_info.investor_classification = RETAIL_INVESTOR;
      this.endRefresh(main);
    }
    this.set(main, 'individual', { ...file.individual, user_info });
    // Level 0 is granted once, when the personal answers are first complete. Later submissions
    // must not lower a level or reset the state.
    if (file.level.level !== 'none' || !has(user_info, PERSONAL)) return;
    this.set(main, 'level', { ...file.level, level: 0 });
    this.set(main, 'state', { status: 'pending', status_info: 300 });
  }

  /** Asks the user for new answers about their investor classification, or reports a decision on it. */
  refreshClassification(account: Account, ic_refresh: VerificationStateRecord['ic_refresh'] = {}): void {
    const { individual } = this.fileOf(account);
    // With a decision there is nothing left to ask, so the earlier answers and proofs stay.
    if (individual && !ic_refresh.decision) {
      const answers = without(individual.user_info, (name) => CLASSIFICATION.includes(name));
      const files = without(individual.user_info.files ?? {}, (name) => CLASSIFICATION_PROOF.test(name));
      this.set(account, 'individual', { ...individual, user_info: { ...answers, files } });
    }
    // Replaces the whole refresh, including an earlier consent and completion time. The level is
    // not touched.
    this.set(account, 'state', { ...this.fileOf(account).state, status: 'pending', ic_refresh });
  }

  /** Completes a pending renewal for a user who has become a retail investor. */
  private endRefresh(main: Account): void {
    const { state } = this.fileOf(main);
    const { ic_refresh } = state;
    // A completed renewal keeps its first decision and time, even if the same answers are sent
    // again.
    if (!ic_refresh || ic_refresh.completed_on) return;
    const isServedByPanama = this.legal.infoOf(main).entity === 'panama';
    // Consent is looked at before the entity, because consent() has by then asked the legal desk
    // to serve the user from 'panama', and the move would be mistaken for an old one. A rejected
    // or missing consent gives 'retail_investor' for 'panama' and the spot-only decision for other
    // entities.
    const decision =
      ic_refresh.consent === 'accepted'
        ? 'retail_investor_and_panama_migration'
        : isServedByPanama
          ? 'retail_investor'
          : 'retail_investor_and_spot_only';
    this.set(main, 'state', { ...state, ic_refresh: { ...ic_refresh, decision, completed_on: this.clock.now() } });
  }

  /** Records whether the user agrees to move to the Panama company. If not, they can only trade spot. */
  consent(account: Account, isAccepted: boolean): void {
    const { state } = this.fileOf(account);
    const { ic_refresh } = state;
    // An answer is final: a second one is refused like one that nobody asked for.
    if (!ic_refresh || ['accepted', 'rejected'].includes(ic_refresh.consent ?? '')) throw impossible('no_consent_due');
    // Precedes the change of state, so if this throws, the consent remains open.
    if (isAccepted) this.legal.serve(account, 'panama');
    this.set(account, 'state', {
      ...state,
      ic_refresh: { ...ic_refresh, consent: isAccepted ? 'accepted' : 'rejected' },
    });
  }

  /** Starts a check. Its record gets the address of the vendor's page shortly after. */
  start(account: Account, type: CheckType, page: Pick<Check, 'appHost' | 'locale' | 'withCamera'>): void {
    const { main } = account;
    const { individual, id } = this.fileOf(main);
    const answers = individual?.user_info ?? {};
    if (!has(answers, PERSONAL)) throw impossible('missing_verification_data');
    // The ID comes first: a residence check opens only after the ID has succeeded.
    const isStepOpen = type === 'id' ? has(answers, FINANCIAL) : id?.status === 'success';
    if (!isStepOpen) throw impossible('step_not_available');
    if (this.isUnderWay(main, type)) throw impossible('verification_in_progress');
    // Twelve bytes become 24 hexadecimal characters. The code is how the page's requests find
    // their check.
    const code = randomBytes(12).toString('hex');
    // Registered at once, so a second start is refused even in the first 100 ms, while the record
    // still has its old value.
    this.checks.set(code, { main, type, ...page });
    this.expect(main, type, OPENING_MS, { status: 'pending', url: vendorAddress(page.appHost, code) });
  }

  cancel({ main }: Account, type: CheckType): void {
    // Nothing is cancelled unless a page is open or the record is pending, so a finished result
    // can't be replaced by the cancellation error.
    if (!this.isUnderWay(main, type)) throw impossible('no_verification_in_progress');
    this.set(main, type, { status: 'error', error_code: 6 });
  }

  findCheck(code: string): Check | undefined {
    return this.checks.get(code);
  }

  /** Receives the document of a check, which ends the vendor's page. */
  upload(code: string): void {
    const check = this.checks.get(code);
    if (!check) throw new Error('This check is over');
    const { main, type } = check;
    // Has to come before the results are queued, because set() drops those queued for this type.
    // It also removes the check, so its code works for one upload.
    this.set(main, type, { status: 'pending' });
    // A residence check gets two results, both timed from the upload: this error after 5 s and
    // success after 60 s. An ID check gets the second alone.
    if (type === 'residence') this.expect(main, type, ARRIVAL_MS, { status: 'error', error_code: 19 });
    this.expect(main, type, REVIEW_MS, { status: 'success' });
  }

  /** Applies results of checks that are due. */
  tick(): void {
    const now = this.clock.now();
    // Both filters use the same `now`, so a result is either applied or kept. One due exactly now
    // is applied.
    const ripe = this.due.filter(({ at }) => at <= now);
    this.due = this.due.filter(({ at }) => at > now);
    // Follows the order of queueing. If the clock jumps 60 s after a residence upload, error 19 is
    // applied first and success last.
    for (const { main, type, record } of ripe) {
      // Written directly, because set() would forget the check whose page address has just
      // arrived.
      this.fileOf(main)[type] = record;
      this.report(main, type);
      this.decide(main);
    }
  }

  private decide(main: Account): void {
    const { id, residence, level, state } = this.fileOf(main);
    // Nothing changes before the ID has succeeded or after the user is verified.
    if (id?.status !== 'success' || state.status === 'success') return;
    if (residence?.error_code === 19) this.set(main, 'state', { status: 'review' });
    if (residence?.status !== 'success') return;
    this.set(main, 'state', { status: 'success' });
    // Spreads the old level record to keep its `type`.
    this.set(main, 'level', { ...level, level: 1 });
  }

  private isUnderWay(main: Account, type: CheckType): boolean {
    // A check stays in the map until its upload. After that, the 'pending' record is what marks it
    // as under way.
    const isOpen = [...this.checks.values()].some((check) => check.main === main && check.type === type);
    return isOpen || this.fileOf(main)[type]?.status === 'pending';
  }

  private expect(main: Account, type: CheckType, ms: number, record: VerificationCheckRecord): void {
    this.due.push({ main, type, at: this.clock.now() + ms, record });
  }

  private forget(main: Account, type: CheckType): void {
    this.due = this.due.filter((one) => one.main !== main || one.type !== type);
    for (const [code, check] of this.checks) {
      // A Map allows deleting the current entry during iteration without skipping others.
      if (check.main === main && check.type === type) this.checks.delete(code);
    }
  }

  private report(main: Account, name: RecordName): void {
    // A removed record is published as an empty one, with an empty `user_info` for 'individual',
    // so subscribers learn that it is gone.
    const record = this.fileOf(main)[name] ?? (name === 'individual' ? { user_info: {} } : {});
    for (const account of this.accounts) {
      if (account.main === main) this.publish(`verification.${name}`, record, account);
    }
  }
}

/**
 * False and 0 count as answers. Undefined and the empty string do not.
 */
const has = (answers: IndividualFormRecord, questions: readonly (keyof IndividualFormRecord)[]) =>
  questions.every((question) => answers[question] !== undefined && answers[question] !== '');

const without = (members: object, isLeftOut: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(members).filter(([name]) => !isLeftOut(name)));
