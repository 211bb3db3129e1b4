/*
 * Finds a more precise text for a failed request than its error code alone would allow.
 * `getSpecificErrorCodeIfExist` walks the ordered `rules` with the error and its request, and
 * returns the key of the first rule whose conditions all hold, or false if there is none. That key
 * leads to a message id in `specificMessages`. A new case needs an entry there and, except for
 * code 12002, a rule as well; its place matters as soon as two rules can match the same error.
 */
import { errorDetails } from '../api-client/connection/apiErrors';
import type { RequestFailure } from '../api-client/connection/connectionTypes';
import type { JsonRpcError } from '../api-client/types/errors';
import type { MessageId } from '../i18n/messages/en';

/**
 * The keys are not derived from the message ids: `-32602-duplicated_block_rfqs` leads to an id
 * ending in `duplicate_block_rfq`. `satisfies` checks the ids but keeps the literal keys, on which
 * `SpecificKey` depends; an annotation as a `Record` would widen them to string.
 */
export const specificMessages = {
  '10030-close_position': 'commonScreen.error.10030-close_position',
  '12002-already_taken': 'accountScreen.account.alreadyUsedUsername',
  '12002-too_short': 'accountScreen.account.tooShortUsername',
  '12002-wrong_format': 'accountScreen.account.wrongUsernameFormat',
  '-32602-invalid_iv_price': 'commonScreen.error.-32602-invalid_iv_price',
  '11030-invalid_reduce_only_order': 'tradeScreen.common.11030-invalid_reduce_only_order',
  '-32602-expired_block_trade_validity': 'tradeScreen.common.-32602-expired_block_trade_validity',
  '-32602-wrong_tfa_confirmation': 'tradeScreen.common.-32602-wrong_tfa_confirmation',
  '13671-you_cannot_switch_to_basic_mode': 'tradeScreen.common.13671-you_cannot_switch_to_basic_mode',
  '13020-invalid_code': 'tradeScreen.common.13020-invalid_code',
  '11043-subaccount-invalid-email': 'accountScreen.subaccounts.provideValidEmailAddress',
  '11050-invalid-coupon-code': 'commonScreen.error.11050-invalid-coupon-code',
  '13012-subaccount_without_login_ability': 'commonScreen.error.13012-subaccount_without_login_ability',
  '13672-invalid_activation_challenge': 'commonScreen.error.13672-invalid_activation_challenge',
  '11035-no_more_triggers': 'commonScreen.error.11035-no_more_triggers',
  '13668-challenge_timeout': 'commonScreen.error.13668-challenge_timeout',
  '13028-too_close_to_settlement': 'commonScreen.error.13028-too_close_to_settlement',
  '13028-missing_verification_data': 'commonScreen.error.13028-missing_verification_data',
  '10028-create_combo_too_many_requests': 'commonScreen.error.10028-create_combo_too_many_requests',
  '-32602-private_buy_sell_value_too_low': 'commonScreen.error.-32602-private_buy_sell_value_too_low',
  '-32602-private_buy_sell_value_too_large': 'commonScreen.error.-32602-private_buy_sell_value_too_large',
  '11031-account_locked': 'commonScreen.error.11031-account_locked',
  '-32602-must_conform_to_tick_size': 'commonScreen.error.-32602-must_conform_to_tick_size',
  '12007-is-owner-of-app': 'commonScreen.error.12007-is-owner-of-app',
  '12007-subaccount-has-pending-deposits': 'commonScreen.error.12007-subaccount-has-pending-deposits',
  '12007-has-not-zero-equity': 'commonScreen.error.12007-has-not-zero-equity',
  '11050-missing-code-parameter': 'commonScreen.error.11050-missing-code-parameter',
  '-32602-must_be_multiple_of_minimum_order_size': 'tradeScreen.orderForm.incorrectAmountError',
  '-32602-block_rfq_at_least_one_long_leg': 'tradeScreen.common.-32602-block_rfq_at_least_one_long_leg',
  '-32602-duplicated_block_rfqs': 'commonScreen.error.-32602-duplicate_block_rfq',
  '-32602-too-small-iceberg-amount': 'commonScreen.error.-32602-too-small-iceberg-amount',
  '-32602-invalid-iceberg-ratio': 'commonScreen.error.-32602-invalid-iceberg-ratio',
} satisfies Record<string, MessageId>;

export type SpecificKey = keyof typeof specificMessages;

/**
 * Looks at own properties only, so an inherited name such as `toString` isn't taken for an entry,
 * as it would be with `in`.
 */
export const isSpecificKey = (key: string): key is SpecificKey => Object.hasOwn(specificMessages, key);

/** A rule matches if all of its conditions do. */
type Rule = {
  /**
   * A function is called after the rule has matched, for a code whose key depends on the content
   * of the error.
   */
  key: SpecificKey | ((error: JsonRpcError) => SpecificKey | false);
  /**
   * Without a code the rule applies to errors of any code, so its other conditions have to be
   * narrow enough.
   */
  code?: number;
  methods?: readonly string[];
  message?: string;
  /** Compared with `data`, for errors where that is a string. */
  data?: string;
  /**
   * Must equal the `reason` in the error's details exactly. A reason that is an object, or that
   * only contains the text, needs `when` instead.
   */
  reason?: string;
  when?: (error: JsonRpcError, request: RequestFailure['message']) => boolean;
};

const orderMethods = ['private/buy', 'private/sell'];

/** The first match is used. */
const rules: readonly Rule[] = [
  { key: '10030-close_position', code: 11030, methods: ['private/close_position', ...orderMethods] },
  {
    key: '-32602-block_rfq_at_least_one_long_leg',
    code: -32602,
    methods: ['private/create_block_rfq'],
    reason: 'at least one long leg required',
  },
  {
    key: '-32602-duplicated_block_rfqs',
    code: -32602,
    methods: ['private/create_block_rfq'],
    reason: 'duplicate of existing block RFQ',
  },
  {
    key: '-32602-must_be_multiple_of_minimum_order_size',
    code: -32602,
    reason: 'must be a multiple of the minimum order size',
  },
  { key: '12007-is-owner-of-app', code: 12007, reason: 'is owner of app' },
  { key: '12007-subaccount-has-pending-deposits', code: 12007, reason: 'subaccount has pending deposits' },
  { key: '12007-has-not-zero-equity', code: 12007, reason: 'has not zero equity' },
  { key: aliasKey, code: 12002 },
  {
    key: '-32602-invalid_iv_price',
    reason: 'invalid iv price',
    // Only a finite number counts as a price: if it is missing, NaN or a numeric string such as
    // '0.5', the rule doesn't match.
    when: (_, { params }) => Number.isFinite(params?.price),
  },
  {
    key: '11030-invalid_reduce_only_order',
    code: 11030,
    when: ({ message }) => message.includes('invalid_reduce_only_order'),
  },
  {
    key: '-32602-expired_block_trade_validity',
    code: -32602,
    methods: ['private/execute_block_trade'],
    // Searches the reason for a phrase, so the wording around it may vary. `String` keeps
    // `includes` from failing if the reason is missing or not a string: undefined becomes
    // 'undefined', which doesn't contain the phrase.
    when: (error) => {
      const { param, reason } = errorDetails(error);
      return param === 'timestamp' && String(reason).includes('provided value is in the past');
    },
  },
  {
    key: '-32602-wrong_tfa_confirmation',
    code: -32602,
    methods: ['private/activate_security_key'],
    when: (error) => errorDetails(error).param === 'tfa_confirmation',
  },
  { key: '13671-you_cannot_switch_to_basic_mode', code: 13671, methods: ['private/change_security_key_mode'] },
  {
    key: '13020-invalid_code',
    code: 13020,
    methods: ['public/cancel_security_keys_reset', 'public/confirm_security_keys_reset'],
  },
  {
    key: '11043-subaccount-invalid-email',
    methods: ['private/set_email_for_subaccount'],
    data: 'email_wrong_format',
  },
  { key: '11050-invalid-coupon-code', code: 11050, methods: ['public/get_coupon_details'] },
  {
    key: '13012-subaccount_without_login_ability',
    code: 13012,
    when: (_, { method }) => method.includes('security_key'),
  },
  { key: '13672-invalid_activation_challenge', code: 13672, methods: ['private/activate_security_key'] },
  { key: '11035-no_more_triggers', code: 11035, message: 'no_more_triggers' },
  { key: '13668-challenge_timeout', code: 13668, reason: 'invalid_challenge' },
  { key: '13028-too_close_to_settlement', code: 13028, reason: 'too_close_to_settlement' },
  { key: '13028-missing_verification_data', code: 13028, reason: 'missing_verification_data' },
  {
    key: '10028-create_combo_too_many_requests',
    code: 10028,
    methods: ['private/create_combo'],
    message: 'too_many_requests',
  },
  {
    key: '-32602-private_buy_sell_value_too_low',
    code: -32602,
    methods: orderMethods,
    // Here one reason is nested in another, as in `{ reason: { reason: 'value too low' } }`, which
    // the plain `reason` condition can't match. The `?.` is needed because `typeof null` is
    // 'object' too.
    when: (error) => {
      const { reason } = errorDetails(error);
      return typeof reason === 'object' && reason?.reason === 'value too low';
    },
  },
  {
    key: '-32602-private_buy_sell_value_too_large',
    code: -32602,
    methods: orderMethods,
    reason: 'value too large',
  },
  { key: '11031-account_locked', code: 11031, message: 'other_error account_locked' },
  { key: '-32602-must_conform_to_tick_size', code: -32602, reason: 'must conform to tick size' },
  { key: '11050-missing-code-parameter', code: 11050, data: 'missing `code` parameter' },
  { key: '-32602-too-small-iceberg-amount', reason: 'too small iceberg display amount' },
  { key: '-32602-invalid-iceberg-ratio', reason: 'invalid show to total ratio' },
];

/** The key of a text for this error and request, if there is a specific one. It is shown even for silent codes. */
export function getSpecificErrorCodeIfExist(
  error: JsonRpcError,
  request: RequestFailure['message'],
): SpecificKey | false {
  const { code, message, data } = error;
  const { reason } = errorDetails(error);
  // An omitted code or message falls back to the error's own value and so equals it, while the
  // other omitted conditions count as met. `when` comes last and can rely on the rest: it runs
  // only if the fixed conditions hold.
  const rule = rules.find(
    (candidate) =>
      (candidate.code ?? code) === code &&
      (candidate.message ?? message) === message &&
      (candidate.data === undefined || candidate.data === data) &&
      (candidate.reason === undefined || candidate.reason === reason) &&
      (candidate.methods?.includes(request.method) ?? true) &&
      (candidate.when?.(error, request) ?? true),
  );
  if (!rule) return false;
  // The chosen rule is final: if its function returns false, no later rule is tried.
  return typeof rule.key === 'function' ? rule.key(error) : rule.key;
}

/**
 * Builds the key from the `msg` in the error's details, or from `data` if that is null or
 * undefined: 'too_short' gives `12002-too_short`. A value without an entry in `specificMessages`
 * gives false instead of a key that has no text. `rules` can refer to this function further up
 * because function declarations are hoisted.
 */
function aliasKey(error: JsonRpcError): SpecificKey | false {
  const key = `12002-${errorDetails(error).msg ?? error.data}`;
  return isSpecificKey(key) && key;
}
