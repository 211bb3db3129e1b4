import type { MessageOptions, MessageParams } from '../connection/connectionTypes.ts';

/** Types of the wire methods that the app calls by name, through the client's `send`. */
export type SentMethods = {
  'private/push/get_expo_tokens': { params: undefined; result: { token: string }[] | null };
  'public/push/register_expo_token': { params: { token: string }; result: unknown };
  'private/push/register_expo_token': {
    params: {
      token: string;
      preferences: { subscribe_trades: boolean; language: string; device_os: string; device_version: string };
    };
    result: unknown;
  };
  'private/push/unregister_expo_token': { params: { token: string }; result: unknown };
};

/** Type of the client's `send`. It sends any method; those in `SentMethods` are typed. */
export type Send = {
  <Method extends keyof SentMethods>(
    method: Method,
    params?: SentMethods[Method]['params'],
    options?: MessageOptions,
  ): Promise<SentMethods[Method]['result']>;
  (method: string, params?: MessageParams, options?: MessageOptions): Promise<unknown>;
};
