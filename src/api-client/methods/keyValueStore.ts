/*
 * Reads, saves and deletes JSON values by key. Reading, deleting and listing go over the
 * connection, saving goes as an HTTP POST. The rows for all keys first list the keys and then send
 * one request with them, so a key added in between is missed.
 */
import { isZolvantError, noAnswerError } from '../connection/apiErrors.ts';
import { askList, type CallConnection, call, fetchBody, own, send, sendForList } from './rows.ts';

// Values that the app stores at the exchange for the user, as JSON text.

type Keys = { key: string } | { keys: string[] };

const listKeys = (connection: CallConnection) => sendForList<string>(connection, '/private/kv/list');

const getValues =
  (connection: CallConnection) =>
  async <Value = unknown>(keys: Keys, { ignoreNotFound = true } = {}): Promise<Value | undefined> => {
    try {
      const stored = await send<string | Record<string, string>>(connection, '/private/kv/get', keys);
      // A bare string is the answer for a single key; several keys come as an object of JSON
      // texts, each parsed by itself.
      if (typeof stored === 'string') return JSON.parse(stored);
      const values: unknown = Object.fromEntries(Object.entries(stored).map(([key, text]) => [key, JSON.parse(text)]));
      return values as Value;
    } catch (error) {
      // Other errors, including a failed `JSON.parse`, still reach the caller.
      if (ignoreNotFound && isZolvantError(error) && error.message === 'not_found') return undefined;
      throw error;
    }
  };

export const keyValueStoreCalls = {
  /** Returns the value of a key, or an object with the values of several keys. */
  getFromKeyValueStore: own(['/private/kv/get'], getValues),
  saveToKeyValueStore: own(['/private/kv/put'], (connection) => async (key: string, value: unknown) => {
    const body = await fetchBody<unknown>(connection, {
      path: '/private/kv/put',
      method: 'post',
      params: { key, value: JSON.stringify(value) },
    });
    // `fetchBody` doesn't reject on refusal, so without these two checks a failed save would look
    // like a success.
    if (!body) throw noAnswerError('connection_lost');
    if (body.error) throw body.error;
    return body.result;
  }),
  deleteFromKeyValueStore: call<Keys>('/private/kv/delete'),
  listAllKeysFromKeyValueStore: askList<string>('/private/kv/list'),
  deleteAllKeysFromKeyValueStore: own(
    ['/private/kv/list', '/private/kv/delete'],
    (connection) => async () => send(connection, '/private/kv/delete', { keys: await listKeys(connection) }),
  ),
  getAllFromKeyValueStore: own(
    ['/private/kv/list', '/private/kv/get'],
    (connection) => async () => getValues(connection)<Record<string, unknown>>({ keys: await listKeys(connection) }),
  ),
};
