/*
 * Turns a failed request into the text for the user. A specific key, found from the error and the
 * request, settles the matter first. Without one, `isErrorEnabled` decides by method and code
 * whether anything is shown, and `textByCode` then tries the replacements, the translated texts
 * and the plain texts in that order. `findErrorMessage` takes the same path without that decision.
 * Texts are translated on each call, so they follow the current language.
 */
import { errorDetails, isNotSentError } from '../api-client/connection/apiErrors';
import type { RequestFailure } from '../api-client/connection/connectionTypes';
import { moneyMethods } from '../api-client/methods/callTable';
import type { JsonRpcError } from '../api-client/types/errors';
import type { MessageId } from '../i18n/messages/en';
import { t } from '../i18n/translate';
import { floatModulo, toPlainText } from '../model/numbers/decimalArithmetic';
import { plainTexts, translatedTexts } from './generalTexts';
import { getSpecificErrorCodeIfExist, isSpecificKey, specificMessages } from './specificErrors';

// Errors that are shown by the caller, or that users needn't know about.
const silentCodes = [13008, 13000, -32602, 11093, 11095, 12003, 11049, 13028, -32601, 13021, 13780, 13009];
const silentMethods = [
  'private/toggle_subaccount_login',
  'public/login',
  'public/auth',
  'public/exchange_token',
  // retried by the client
  'public/subscribe',
  'private/subscribe',
  'public/unsubscribe',
  'private/unsubscribe',
];

// No screen reports a failure of these itself, and an order must never fail silently.
const orderMethods = [
  'private/buy',
  'private/sell',
  'private/edit',
  'private/cancel',
  'private/close_position',
  'private/accept_block_rfq',
];
/**
 * Silent as a code, but let through for the methods in `moneyMethods`.
 */
const UNAUTHORIZED = 13009;

/** The text to show for a failed request, or null to show nothing. */
export function requestErrorText(error: JsonRpcError, request: RequestFailure['message']): string | null {
  const specificKey = getSpecificErrorCodeIfExist(error, request);
  // A specific key ends the search: if it has no message, nothing is shown and the general texts
  // aren't tried.
  if (specificKey) return getSpecificErrorMessage(specificKey) ?? null;
  return isErrorEnabled(error, request.method) ? getErrorMessageFromDictionary(error) : null;
}

export function getSpecificErrorMessage(key: string): string | undefined {
  return isSpecificKey(key) ? t(specificMessages[key]) : undefined;
}

/** Whether an error without a specific key may be shown. */
export function isErrorEnabled(error: JsonRpcError, method: string): boolean {
  const { code } = error;
  // Has to come before the silent lists: private/buy with -32602 is shown although that code is
  // silent.
  if (orderMethods.includes(method) || (code === UNAUTHORIZED && moneyMethods.has(method))) return true;
  if (method === 'private/get_mmp_config' && code === 11050) return false;
  if (method === '/private/kv/get' && code === 13020) return false;
  // Code 13020 isn't silent in general, so it is held back case by case.
  if (code === 13020 && errorDetails(error).object === 'address_ownership') return false;
  return !silentCodes.includes(code) && !silentMethods.includes(method);
}

type ValueName = 'price' | 'limit' | 'currency' | 'instrument_name' | 'maxAmount';

/**
 * An entry with `values` must stand before a plain one of the same code, which would otherwise
 * hide it. For 10005, a limit of 12.5 selects the first entry; without any price the second is
 * used.
 */
type Replacement = {
  code: number;
  id: MessageId;
  /** The text is only used if all of these are known. */
  values?: readonly ValueName[];
  when?: (error: JsonRpcError) => boolean;
};

/** Texts that depend on more than the code. The first match is used. */
const replacements: readonly Replacement[] = [
  { code: 10005, id: 'commonScreen.error.10005', values: ['price'] },
  { code: 10005, id: 'commonScreen.common.priceTooLow' },
  { code: 10007, id: 'commonScreen.error.10007', values: ['price'] },
  { code: 10007, id: 'commonScreen.common.priceTooHigh' },
  { code: 10043, id: 'commonScreen.error.10043extended', values: ['instrument_name', 'limit'] },
  { code: 10043, id: 'commonScreen.error.10043' },
  { code: 11013, id: 'commonScreen.error.11013', values: ['currency', 'limit'] },
  {
    code: 11022,
    id: 'commonScreen.error.maxSpotOrderQuantity',
    values: ['currency', 'limit'],
    // An exact match, so that 'max_quantity 500' moves on to the next entry, which takes 500 from
    // the message.
    when: ({ message }) => message === 'max_spot_order_quantity',
  },
  { code: 11022, id: 'commonScreen.error.11022', values: ['maxAmount'], when: ({ data }) => Boolean(data) },
  {
    code: 11031,
    id: 'commonScreen.error.11031',
    when: ({ message }) => message.includes('orderbook_disabled'),
  },
  {
    code: 13022,
    id: 'commonScreen.error.13022',
    when: ({ message }) => message.includes('withdrawals_disabled'),
  },
  { code: 13901, id: 'commonScreen.error.13901' },
  {
    code: 11050,
    id: 'commonScreen.error.11050.noIncrementalOTOEditing',
    // The data is a bare string here, not an object with a reason.
    when: ({ data }) => data === "linked orders with incremental trigger fill condition can't be edited",
  },
  {
    code: 13904,
    id: 'commonScreen.error.13904_security_key_setup_required',
    when: ({ message }) => message === 'security_key_setup_required',
  },
  {
    code: 13908,
    id: 'tradeScreen.blockRfq.tooManyOpenRfqs',
    when: ({ message }) => message === 'too_many_open_block_rfqs',
  },
  { code: 13913, id: 'commonScreen.error.13913' },
];

/**
 * Unlike `findErrorMessage`, this gives a fallback text instead of undefined.
 */
export const getErrorMessageFromDictionary = (error: JsonRpcError): string => textByCode(error) ?? 'Unknown error';

/** The text for an error even if `requestErrorText` doesn't show it. */
export function findErrorMessage(error: JsonRpcError, request: RequestFailure['message']): string | undefined {
  const specificKey = getSpecificErrorCodeIfExist(error, request);
  return specificKey ? getSpecificErrorMessage(specificKey) : textByCode(error);
}

function textByCode(error: JsonRpcError): string | undefined {
  // Goes before any lookup by code, since a request that was never sent has no answer from the
  // server to explain.
  if (isNotSentError(error)) return t('appStatus.noConnection.description');
  const { code } = error;
  const details = errorDetails(error);
  // 'price_too_low 0.0000001' gives '0.0000001'; a message of one word gives undefined.
  const secondWord = error.message.split(' ')[1];
  const values: Record<ValueName, string | undefined> = {
    price: readable(details.limit) ?? readable(secondWord),
    limit: readable(details.limit),
    currency: readable(details.currency),
    instrument_name: readable(details.instrument_name),
    maxAmount: readable(secondWord),
  };

  for (const { code: ownCode, id, values: names = [], when } of replacements) {
    // Compared with false, because an entry without `when` yields undefined here and must stay in
    // play.
    if (ownCode !== code || when?.(error) === false) continue;
    const known = names.flatMap((name) => (values[name] === undefined ? [] : [[name, values[name]]]));
    // Without names this is 0 === 0, so the entry applies. With a currency but no limit, 11013 has
    // 1 of 2 values and is skipped.
    if (known.length === names.length) return t(id, Object.fromEntries(known));
  }

  const translated = translatedTexts[code];
  if (translated) return t(translated);
  // As a function, the wait is worked out only if the text has the placeholder, and a `$` in it
  // would have no special meaning.
  return plainTexts[code]?.replace('{param}', () => waitText(code, details.wait));
}

function waitText(code: number, wait: unknown): string {
  // For 12006 the wait brings its own units; other texts supply the unit, as in 'Please wait 30
  // seconds'.
  const isWhole = code === 12006;
  if (typeof wait !== 'number') return isWhole ? 'a few minutes' : 'a few';
  return isWhole ? formatErrorWaitTime(wait) : toPlainText(wait);
}

/** Seconds as hours, minutes and seconds: "0h 4m 5s". */
export function formatErrorWaitTime(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds - hours * 3600) / 60);
  return `${hours}h ${minutes}m ${toPlainText(floatModulo(seconds, 60))}s`;
}

/** A value as text; undefined for a missing value, 0 or an empty text, which make no sense as a limit. */
function readable(value: unknown): string | undefined {
  // `toPlainText` keeps 0.0000001 from reading 1e-7. NaN is dropped like 0.
  if (typeof value === 'number') return value ? toPlainText(value) : undefined;
  return typeof value === 'string' && value ? value : undefined;
}
