/*
 * Pins down which text a failed request gets, or null when nothing is shown. A large table sends
 * pairs of method and error through `requestErrorText`, built by two small helpers. Further tests
 * walk over the codes of both general dictionaries, switch the language and format waiting times.
 * The language is state of the translate module that these tests share, so the test that changes
 * it has to set it back.
 */
import { notSentError } from '../api-client/connection/apiErrors';
import type { JsonRpcError, JsonRpcErrorData } from '../api-client/types/errors';
import { showLanguage } from '../i18n/translate';
import { formatErrorWaitTime, requestErrorText } from './errorDictionary';
import { plainTexts, translatedTexts } from './generalTexts';

/**
 * Params matter for some errors: 'invalid iv price' on private/buy gives the text about 499% when
 * the price is 600, but 'Invalid params' when params are empty.
 */
const request = (method: string, params = {}) => ({ method, params });
/**
 * The default message is a single word that no condition in the dictionary looks for, so a row
 * that leaves it out tests the code and data alone. For example, `error(10005)` has no second word
 * to read a price from and gives 'Price is too low.', while the message 'price_too_low 0.0000001'
 * puts that number into the text.
 */
const error = (code: number, data?: JsonRpcErrorData, message = 'some_error'): JsonRpcError => ({
  code,
  message,
  data,
});

/**
 * Used with two methods to show that a specific text depends on the method:
 * private/create_block_rfq explains the duplicate, while private/verify_block_trade gets null, as
 * -32602 is otherwise silent.
 */
const duplicate = { reason: 'duplicate of existing block RFQ' };
/**
 * The same contrast for an expired trade: private/execute_block_trade has a text of its own and
 * private/verify_block_trade stays silent.
 */
const past = { param: 'timestamp', reason: 'the provided value is in the past by 3 s' };
/**
 * Here the reason is an object that holds the real reason one level deeper. The lookup has to cope
 * with that as well as with a plain string.
 */
const nested = { reason: { reason: 'value too low' } };

// Many rows come in pairs that differ in one thing, so a changed rule shows up as one failing
// half. Code 13020 reads 'Invalid or expired code' for public/cancel_security_keys_reset, is
// silent for /private/kv/get and names the instrument for private/get_order. Code 11022 with the
// message 'max_quantity 500' gives the maximum of 500 if data is an empty object, but 'Unknown
// error' if data is undefined. When adding a rule, add both the row that it catches and the
// nearest one that it must leave alone.
test.each<[method: string, error: JsonRpcError, text: string | null, params?: object]>([
  // Specific errors
  [
    'private/buy',
    error(11030, undefined, 'invalid_reduce_only_order'),
    'Request rejected - closing order already exists',
  ],
  ['private/sell', error(11030), 'Request rejected - closing order already exists'],
  ['private/close_position', error(11030), 'Request rejected - closing order already exists'],
  ['private/edit', error(11030, undefined, 'other_reject invalid_reduce_only_order'), 'Invalid reduce only order'],
  [
    'private/create_block_rfq',
    error(-32602, { reason: 'at least one long leg required' }),
    'At least one long leg is required to create a valid Block RFQ',
  ],
  ['private/create_block_rfq', error(-32602, duplicate), 'Block RFQ structure already exists.'],
  ['private/verify_block_trade', error(-32602, duplicate), null],
  [
    'private/edit',
    error(-32602, { reason: 'must be a multiple of the minimum order size' }),
    'The trade amount must meet or exceed the minimum order size.',
  ],
  [
    'private/remove_subaccount',
    error(12007, { reason: 'is owner of app' }),
    'Subaccount has not been removed because it is an owner of a registered application.',
  ],
  [
    'private/remove_subaccount',
    error(12007, { reason: 'subaccount has pending deposits' }),
    'Subaccount has not been removed because it has at least one pending deposit.',
  ],
  [
    'private/remove_subaccount',
    error(12007, { reason: 'has not zero equity' }),
    'Subaccount has not been removed due to non-zero equity.',
  ],
  ['private/change_alias', error(12002, { msg: 'too_short' }), 'Wrong alias, it has to be at least 5 characters long.'],
  ['private/change_alias', error(12002, 'wrong_format'), 'Wrong alias, only alphanumeric characters allowed.'],
  ['private/change_alias', error(12002, { msg: 'already_taken' }), 'Wrong alias, already used'],
  ['private/change_alias', error(12002, { msg: 'strange' }), 'Wrong alias, already used'],
  ['private/change_alias', error(12002), 'Wrong alias, already used'],
  [
    'private/buy',
    error(-32602, { reason: 'invalid iv price' }),
    'IV for advanced cannot be greater than 499%',
    { price: 600 },
  ],
  ['private/simulate_trade', error(-32602, { reason: 'invalid iv price' }), null],
  ['private/execute_block_trade', error(-32602, past), 'The block trade validity period has expired.'],
  ['private/verify_block_trade', error(-32602, past), null],
  ['private/activate_security_key', error(-32602, { param: 'tfa_confirmation' }), 'Invalid new 2FA code'],
  [
    'private/change_security_key_mode',
    error(13671),
    "You cannot switch to 'basic mode' when you have more than one key assigned to one assignment.",
  ],
  ['public/cancel_security_keys_reset', error(13020), 'Invalid or expired code'],
  ['public/confirm_security_keys_reset', error(13020), 'Invalid or expired code'],
  ['private/set_email_for_subaccount', error(11043, 'email_wrong_format'), 'Please provide a valid email address.'],
  ['public/get_coupon_details', error(11050), 'The coupon code is invalid, expired or has been already activated.'],
  [
    'private/activate_security_key',
    error(13012),
    'You cannot add a security key for a subaccount without login right.',
  ],
  [
    'private/activate_security_key',
    error(13672),
    'The time for adding the security key (5 min) is over. Please try again.',
  ],
  ['private/buy', error(11035, undefined, 'no_more_triggers'), 'Allowed amount of trigger orders has been exceeded.'],
  [
    'private/withdraw',
    error(13668, { reason: 'invalid_challenge' }),
    'Time to confirm the action has expired. Please try again.',
  ],
  [
    'private/create_combo',
    error(13028, { reason: 'too_close_to_settlement' }),
    'You cannot create a Combo close to settlement.',
  ],
  [
    'private/initialize_verification',
    error(13028, { reason: 'missing_verification_data' }),
    'Please select and save your Nationality and Country of Birth in step 1\nfirst.',
  ],
  [
    'private/create_combo',
    error(10028, undefined, 'too_many_requests'),
    'You have reached the max number of Combos you can create in a certain time interval. Please try again in 1 to 2 days.',
  ],
  ['private/buy', error(-32602, nested), 'Order rejected: the price is too low.'],
  ['private/sell', error(-32602, { reason: 'value too large' }), 'Order rejected: the size is too large.'],
  ['private/buy', error(11031, undefined, 'other_error account_locked'), 'Your account is locked.'],
  [
    'private/edit',
    error(-32602, { reason: 'must conform to tick size' }),
    'Price has to be rounded to a certain tick size.',
  ],
  ['private/activate_coupon', error(11050, 'missing `code` parameter'), 'Invalid or expired code'],
  ['private/buy', error(-32602, { reason: 'too small iceberg display amount' }), 'Too small iceberg amount'],
  ['private/buy', error(-32602, { reason: 'invalid show to total ratio' }), 'Invalid iceberg ratio'],

  // Errors that are not shown
  ['private/get_mmp_config', error(11050), null],
  ['/private/kv/get', error(13020), null],
  ['private/add_address', error(13020, { object: 'address_ownership' }), null],
  ['private/get_order', error(13020, 'text'), 'Instrument is not found, invalid instrument name.'],
  ['private/toggle_subaccount_login', error(10001), null],
  ['public/login', error(13004), null],
  ['public/auth', error(10028), null],

  // Failures of orders and withdrawals are always shown
  ['private/buy', error(-32602, { reason: 'invalid iv price' }), 'Invalid params'],
  ['private/cancel', error(13021), 'Not enough permissions to execute the request, forbidden.'],
  ['private/withdraw', error(13009), 'Your authorization token has expired. Please log in again.'],
  // shown by the wallet itself
  ['private/withdraw', error(13028, { reason: 'withdrawal_limit' }), null],

  // Texts with details of the error
  ['private/buy', error(10005, { limit: 12.5 }), 'Order rejected: Currently lowest acceptable price is 12.5'],
  [
    'private/buy',
    error(10005, undefined, 'price_too_low 0.0000001'),
    'Order rejected: Currently lowest acceptable price is 0.0000001',
  ],
  ['private/buy', error(10005), 'Price is too low.'],
  [
    'private/buy',
    error(10007, { limit: 0.0000001 }),
    'Order rejected: Currently highest acceptable price is 0.0000001',
  ],
  ['private/buy', error(10007), 'Price is too high.'],
  [
    'private/buy',
    error(10006),
    'Price is too low for current index, `<Limit>` defines current bottom limit for the operation.',
  ],
  ['private/buy', error(10043), 'Price has to be rounded to a certain tick size.'],
  [
    'private/buy',
    error(10043, { instrument_name: 'BTC-PERPETUAL', limit: 0.5 }),
    'The price for BTC-PERPETUAL has to be multiple of 0.5',
  ],
  [
    'private/buy',
    error(11013, { currency: 'BTC', limit: 20 }),
    'Rejected, maximum number of open orders on spot for BTC is 20',
  ],
  ['private/buy', error(11013), 'Unknown error'],
  [
    'private/buy',
    error(11022, { currency: 'BTC', limit: 5 }, 'max_spot_order_quantity'),
    'Rejected, maximum open orders quantity on spot for BTC is 5',
  ],
  ['private/buy', error(11022, {}, 'max_quantity 500'), 'Maximum order amount for this instrument is 500'],
  ['private/buy', error(11022, undefined, 'max_quantity 500'), 'Unknown error'],
  [
    'private/buy',
    error(11031, undefined, 'other_error orderbook_disabled'),
    'Trading is currently disabled for this instrument.',
  ],
  ['private/withdraw', error(13022, undefined, 'withdrawals_disabled BTC'), 'Withdrawals are disabled'],
  ['private/withdraw', error(13022), 'Unknown error'],
  ['private/buy', error(13901), 'The maximum number of OTO orders (20) are already open.'],
  [
    'private/edit',
    error(11050, "linked orders with incremental trigger fill condition can't be edited"),
    'It is not possible to edit this type of order. To change the details of this order, you will need to cancel it and place a new order with the desired settings.',
  ],
  [
    'private/withdraw',
    error(13904, undefined, 'security_key_setup_required'),
    'In order to use this authentication method you need to set up a security key first',
  ],
  [
    'private/create_block_rfq',
    error(13908, undefined, 'too_many_open_block_rfqs'),
    'You already have the maximum number of allowed open Block RFQs.',
  ],
  ['private/edit_broker_link', error(13913), 'Your account is already linked to this broker.'],
  [
    'private/remove_subaccount',
    error(12006, { wait: 245 }),
    'Subaccount not removed. You can remove subaccount once in 5min. You need to wait 0h 4m 5s to try again',
  ],
  [
    'private/remove_subaccount',
    error(12006),
    'Subaccount not removed. You can remove subaccount once in 5min. You need to wait a few minutes to try again',
  ],
  ['private/withdraw', error(12998, { wait: 30 }), 'Please wait 30 seconds and try again'],
  ['private/withdraw', error(12998), 'Please wait a few seconds and try again'],

  ['private/buy', error(99999), 'Unknown error'],
  ['private/buy', notSentError(), 'There seems to be an issue with your internet connection.'],
])('%s, %j: %s', (method, failure, text, params = {}) => {
  // `toBe` keeps null apart from undefined and from an empty text, so "show nothing" has to be
  // exactly null.
  expect(requestErrorText(failure, request(method, params))).toBe(text);
});

/**
 * Codes that have an entry in a dictionary and still show nothing. A silent code without an entry
 * doesn't belong here, because the test below starts from the entries. The numbers are in
 * ascending order, which the comparison relies on.
 */
const silent = [-32602, -32601, 11049, 11093, 11095, 12003, 13000, 13008, 13009, 13021, 13028];

// A new code in either dictionary must lead to a readable text, or be made silent and added to the
// list above; otherwise this test fails.
test('every code of the dictionary has a text or is silent', () => {
  // Object keys are strings, but the silent codes are compared as numbers. Merging the
  // dictionaries makes a code that is in both count once.
  const codes = Object.keys({ ...plainTexts, ...translatedTexts }).map(Number);
  // The method must not be one of the order methods: those show errors whatever the code, so with
  // private/buy the silent codes would not come out as quiet.
  const quiet = codes.filter((code) => requestErrorText(error(code), request('private/get_positions')) === null);
  // The compare function is needed, as a plain sort goes by text and would put -32601 before
  // -32602.
  expect(quiet.sort((a, b) => a - b)).toEqual(silent);
  // Looks for three kinds of bad text: the fallback for unknown codes, a placeholder whose brace
  // was left unfilled, and an empty text. A null result is replaced by a harmless word, because
  // silent codes are already covered by the check above.
  const unknown = codes.filter((code) =>
    /Unknown error|\{|^$/.test(requestErrorText(error(code), request('private/get_positions')) ?? 'silent'),
  );
  // Comparing with an empty list, instead of checking a length, makes a failure name the codes at
  // fault.
  expect(unknown).toEqual([]);
});

// Guards the rule that the dictionary keeps message ids and translates them at the time of the
// call. Texts that were translated once on import would stay in the first language.
test('texts follow the language', () => {
  showLanguage('es', { 'commonScreen.common.notEnoughFunds': 'Sin fondos' });
  expect(requestErrorText(error(10009), request('private/buy'))).toBe('Sin fondos');
  // Sets the language back for tests that run later in this file. It isn't reached if the
  // expectation above fails, so further failures may follow from that one.
  showLanguage('en', {});
});

// 245 is 4 * 60 + 5, and hours are written even when they are 0. 3600 shows that an exact hour
// leaves 0 minutes and 0 seconds. 7325.1 is 2 * 3600 + 2 * 60 + 5.1; a plain `%` would leave a
// tail of binary rounding, about 5.100000000000364, in the text.
test.each([
  [245, '0h 4m 5s'],
  [3600, '1h 0m 0s'],
  [7325.1, '2h 2m 5.1s'],
])('a wait of %d s reads %s', (seconds, text) => {
  expect(formatErrorWaitTime(seconds)).toBe(text);
});
