/*
 * Keeps push tokens on the account that registers them. The public method accepts a token without
 * storing it, and removing an unknown token also answers 'ok'.
 */
import type { MethodTable } from './MethodTable.ts';

/** Registers devices for push notifications. None are ever sent. */
export const pushMethods = (): MethodTable => ({
  'public/push/register_expo_token': () => 'ok',
  'private/push/get_expo_tokens': (_, { account }) => [...account.pushTokens].map((token) => ({ token })),
  'private/push/register_expo_token': ({ token }: { token: string }, { account }) => {
    account.pushTokens.add(token);
    return 'ok';
  },
  'private/push/unregister_expo_token': ({ token }: { token: string }, { account }) => {
    account.pushTokens.delete(token);
    return 'ok';
  },
});
