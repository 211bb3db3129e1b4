/*
 * Maps the client's names for settings and record calls to wire methods. Each entry is built once,
 * when the module loads, by a helper from `rows.ts`. The helper fixes the wire name and any
 * options, and the type arguments fix what the caller passes and gets. `getZendeskJwt` has its own
 * function, because it adds a parameter that the caller doesn't supply.
 */
import type { AccountSettingsRecord } from '../types/account.ts';
import type { Language } from '../types/enums.ts';
import type {
  AffiliateProgramInfoRecord,
  AnnouncementRecord,
  BannedCountryStateRecord,
  SecondaryEmailStatusRecord,
  TransactionLogRecord,
} from '../types/records.ts';
import { AT_ONCE, ask, askList, call, callWithSecurityKey, own, send } from './rows.ts';

/**
 * To read the next page, repeat the call with `continuation` from the page before. Leave it out
 * for the first page.
 */
export type TransactionLogParams = {
  start_timestamp: number;
  end_timestamp: number;
  count: number;
  currency: string;
  query?: string;
  continuation?: string | number;
};

/**
 * `continuation` can be null here but not in `TransactionLogParams`, so a null must be dropped,
 * not passed on. It may also be a number, so compare with null or undefined: a truthiness test
 * would treat 0 as no value.
 */
export type TransactionLogPage = { logs: TransactionLogRecord[]; continuation?: string | number | null };

/**
 * Reading and changing the account settings use the same wire method, `private/account_settings`;
 * only the changed fields passed by the setter tell the two apart.
 */
export const settingsCalls = {
  getAccountSettings: ask<AccountSettingsRecord>('private/account_settings'),
  /** Takes the changed settings and returns all of them. */
  setAccountSettings: call<Partial<AccountSettingsRecord>, AccountSettingsRecord>('private/account_settings'),
  getEmailLanguage: ask<Language>('private/get_email_language'),
  setEmailLanguage: call<{ language: Language }>('private/set_email_language'),
  /** Returns the address, or an empty value if there is none. */
  getSecondaryEmail: ask<string | null>('private/get_secondary_email'),
  setSecondaryEmail: callWithSecurityKey<{ email: string }>('private/set_secondary_email', AT_ONCE),
  removeSecondaryEmail: callWithSecurityKey<Record<string, never>>('private/remove_secondary_email', AT_ONCE),
  getSecondaryEmailChangeStatus: ask<SecondaryEmailStatusRecord>('private/get_secondary_email_change_status'),
  setSecondaryEmailConfirm: call('public/set_secondary_email_confirm'),
  removeSecondaryEmailConfirm: call('public/remove_secondary_email_confirm'),
  getBannedCountryState: ask<BannedCountryStateRecord>('private/get_banned_country_state'),
};

/**
 * `getTransactionLog` is the one entry here with its own `timeout`.
 */
export const recordCalls = {
  getTransactionLog: call<TransactionLogParams, TransactionLogPage>('private/get_transaction_log', { timeout: 20_000 }),
  generateTransactionLogExportUrl: call('private/generate_transaction_log_export_url'),
  getStats: call('private/get_stats'),
  listMonthlySummaries: call('private/list_monthly_summaries'),
  getMonthlySummary: call('private/get_monthly_summary'),
  /** Returns the announcements that the user hasn't read. */
  getNewAnnouncements: askList<AnnouncementRecord>('private/get_new_announcements'),
  setAnnouncementAsRead: call<{ announcement_id: number }>('private/set_announcement_as_read'),
  getAffiliateProgramInfo: ask<AffiliateProgramInfoRecord>('private/get_affiliate_program_info'),
  enableAffiliateProgram: ask('private/enable_affiliate_program'),
  activateCoupon: call('private/activate_coupon'),
  chatGetAccountSummary: ask('private/chat_get_account_summary'),
  chatSetNick: call('private/chat_set_nick'),
  getZendeskJwt: own(
    ['private/get_jwt'],
    (connection) => () => send(connection, 'private/get_jwt', { recipient: 'zendesk_messaging' }),
  ),
  getRewardEligibility: ask('private/get_reward_eligibility'),
};
