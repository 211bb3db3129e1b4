import { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { callsOf } from '../../api-client/methods/callTable.ts';
import { type AppStore, setupStore } from '../store';

/** By wire method: what a call resolves, or a function of its parameters that gives it or throws. */
export type Answers = Record<string, unknown>;

const NOT_IMPLEMENTED = { code: -32601, message: 'Method not found' };

/** A store whose client answers by a table. Change the table to change the exchange's mind. */
export function createTestStore(answers: Answers): { store: AppStore; zolvantClient: ZolvantClient; sent: string[] } {
  const sent: string[] = [];
  const sendMessage = async (method: string, params?: unknown) => {
    sent.push(method);
    if (!(method in answers)) throw NOT_IMPLEMENTED;
    const answer = answers[method];
    return typeof answer === 'function' ? answer(params) : answer;
  };
  const zolvantClient = new ZolvantClient();
  const connection = Object.assign(zolvantClient.mainConnection, { sendMessage });
  Object.defineProperty(connection, 'isOpen', { value: true });
  Object.assign(zolvantClient, callsOf(connection));
  return { store: setupStore({ zolvantClient }), zolvantClient, sent };
}
