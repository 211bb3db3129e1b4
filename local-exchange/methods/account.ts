/*
 * Answers requests about the logged-in account from the fields of its `Account` object, which the
 * setters change in place, so that a later read shows the change. What belongs to the user as a
 * whole, such as the affiliate program and the access log, sits on `account.main` and is shared by
 * the subaccounts. Only a change of the margin model is also reported, through `orders.reports`.
 */
import type {
  AccountRecord,
  AccountSettingsRecord,
  AccountSummariesRecord,
  AccountSummaryRecord,
  MarginModel,
  MarginModelChange,
  UserLockRecord,
} from '../../src/api-client/types/account.ts';
import type { AccessLogEntry } from '../../src/api-client/types/security.ts';
import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

const notFound = () => new ExchangeError(13020, 'not_found');

/**
 * Login and transfers to other users are enabled for main accounts only, while security keys and
 * `mandatory_tfa` are taken from the main account also for a subaccount.
 */
function recordOf(account: Account): AccountRecord {
  const { selfTrading } = account;
  return {
    id: account.id,
    username: account.username,
    email: account.email,
    system_name: account.systemName,
    type: account.isMain ? 'main' : 'subaccount',
    creation_timestamp: account.createdAt,
    login_enabled: account.isMain,
    interuser_transfers_enabled: account.isMain,
    allow_backend: false,
    disable_kyc_verification: false,
    security_keys_enabled: account.main.keys.records.length > 0,
    mandatory_tfa: account.main.mustHaveTfa,
    self_trading_reject_mode: selfTrading.mode,
    self_trading_extended_to_subaccounts: selfTrading.extended_to_subaccounts,
    block_rfq_self_match_prevention: selfTrading.block_rfq_self_match_prevention,
    is_retail_broker: false,
  };
}

/** Summaries, settings, locks, the access log and the key-value store of the account. */
export function accountMethods({ orders }: Exchange): MethodTable {
  return {
    'private/change_margin_model': (
      { margin_model, dry_run = false }: { margin_model: MarginModel; dry_run?: boolean },
      { account },
    ): MarginModelChange[] => {
      // Accepts the four combinations of cross or segregated with `sm` or `pm`.
      if (!/^(cross|segregated)_[ps]m$/.test(margin_model)) {
        throw new ExchangeError(-32602, 'Invalid params', { param: 'margin_model' });
      }
      // Compared before the switch, while the portfolio still has the old model. A dry run returns
      // the same list and leaves the model as it is.
      const changes = account.portfolio.compareModels(margin_model);
      if (!dry_run) {
        account.portfolio.marginModel = margin_model;
        // Sent after the assignment, so that the portfolio already has the new model.
        orders.reports.sendPortfolio(account);
      }
      return changes;
    },

    'private/get_account_summaries': (_, { account }): AccountSummariesRecord => ({
      ...recordOf(account),
      summaries: account.portfolio.summaries(),
    }),
    'private/get_account_summary': ({ currency }, { account }): AccountSummaryRecord & AccountRecord => {
      const summary = account.portfolio.summaries().find((one) => one.currency === currency);
      if (!summary) throw new ExchangeError(-32602, 'Invalid params', { param: 'currency' });
      return { ...recordOf(account), ...summary };
    },

    'private/account_settings': (changes: Partial<AccountSettingsRecord>, { account }): AccountSettingsRecord => {
      // Merged one level deep: settings that aren't mentioned stay, but a nested value is replaced
      // as a whole.
      account.settings = { ...account.settings, ...changes };
      return account.settings;
    },
    'private/get_email_language': (_, { account }) => account.emailLanguage,
    'private/set_email_language': ({ language }, { account }) => {
      account.emailLanguage = language;
      return 'ok';
    },
    'private/set_self_trading_config': (config: Account['selfTrading'], { account }) => {
      // Unlike the settings, this replaces the whole config, so a field left out is lost.
      account.selfTrading = config;
      return 'ok';
    },

    'private/get_affiliate_program_info': (_, { account }) => account.main.affiliateProgram,
    'private/enable_affiliate_program': (_, { account: { main } }) => {
      const isOn = { is_enabled: true, payment_share_enabled: true, links_enabled: true, previously_enabled: true };
      main.affiliateProgram = isOn;
      return isOn;
    },

    'private/get_user_locks': (_, { account }): UserLockRecord[] => [...account.locks.values()],
    'private/get_access_log': (_, { account }): { data: AccessLogEntry[] } => ({ data: account.main.accessLog }),

    'private/kv/list': (_, { account }) => [...account.values.keys()],
    'private/kv/get': ({ key, keys }: { key?: string; keys?: string[] }, { account }) => {
      // With `keys`, names without a value are left out of the result; a single missing `key` is
      // an error instead.
      if (keys) return Object.fromEntries([...account.values].filter(([name]) => keys.includes(name)));
      const value = account.values.get(key ?? '');
      if (value === undefined) throw notFound();
      return value;
    },
    'private/kv/put': ({ key, value }: { key: string; value: string }, { account }) => {
      account.values.set(key, value);
      return 'ok';
    },
    'private/kv/delete': ({ key, keys = [] }: { key?: string; keys?: string[] }, { account }) => {
      // `key` wins over `keys` when both are given. Deleting a name that doesn't exist is no
      // error.
      for (const name of key === undefined ? keys : [key]) account.values.delete(name);
      return 'ok';
    },
  };
}
