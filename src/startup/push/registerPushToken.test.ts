/*
 * Checks which requests registerPushToken sends, and in what order, using a fake phone and a fake
 * send that records its arguments. Each row of the table changes the default user, who is logged
 * in and wants trades, and sets the tokens that the exchange already knows. A separate test covers
 * the two conditions that end the registration before the token is read.
 */
import type { Send } from '../../api-client/methods/sentMethods';
import type { Push } from '../../platform/push/Push.types';
import { registerPushToken } from './registerPushToken';

const phone: Push = {
  isPhysicalDevice: true,
  osVersion: '14',
  prepareChannel: async () => {},
  askPermission: async () => true,
  readToken: async () => 'mine',
  onTap: () => () => {},
};

/**
 * isWanted stays true, so only the other conditions decide how far a registration gets.
 */
const user = {
  isWanted: () => true,
  isLoggedIn: true,
  tradeNotificationsEnabled: true,
  canReadTrades: true,
  language: null,
};
const query = ['private/push/get_expo_tokens'];
const token = { token: 'mine' };
const unregister = ['private/push/unregister_expo_token', token];
const registerPublicly = ['public/push/register_expo_token', token];
const registerUser = (language: string) => [
  'private/push/register_expo_token',
  { ...token, preferences: { subscribe_trades: true, language, device_os: 'android', device_version: '14' } },
];

// With null the query yields no list at all, and the device counts as new, just as with an empty
// list.
test.each<[string, known: string[] | null, Partial<typeof user> | { language: string }, sent: unknown[]]>([
  ['a known device', ['other', 'mine'], {}, [query]],
  ['a known device whose user wants no trades', ['mine'], { tradeNotificationsEnabled: false }, [query, unregister]],
  ['a known device whose user may not read trades', ['mine'], { canReadTrades: false }, [query, unregister]],
  ['a known device without a user', ['mine'], { isLoggedIn: false }, [query]],
  ['a new device', null, {}, [query, registerPublicly, registerUser('en')]],
  ['a new device in another language', ['other'], { language: 'ko' }, [query, registerPublicly, registerUser('ko')]],
  ['a new device whose user wants no trades', [], { tradeNotificationsEnabled: false }, [query, registerPublicly]],
  ['a new device without a user', [], { isLoggedIn: false }, [query, registerPublicly]],
])('%s', async (_, known, differences, expected) => {
  const sent: unknown[] = [];
  const send = (async (...request: unknown[]) => {
    sent.push(request);
    // Only the answer to the query is used. The results of the other requests are ignored, so any
    // value will do.
    return request[0] === query[0] ? known?.map((name) => ({ token: name })) : 'ok';
  }) as Send;
  await registerPushToken(phone, { ...user, ...differences, send });
  // Comparing the whole list also catches an extra request or a different order.
  expect(sent).toEqual(expected);
});

test('nothing is sent without a real device or the permission', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  const send = jest.fn();
  await registerPushToken({ ...phone, isPhysicalDevice: false }, { ...user, send });
  await registerPushToken({ ...phone, askPermission: async () => false }, { ...user, send });
  expect(send).not.toHaveBeenCalled();
});
