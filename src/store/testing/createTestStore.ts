import { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { callsOf } from '../../api-client/methods/callTable';
import { type AppStore, setupStore } from '../store';

/** Results by wire method. A function gets the call's parameters and returns the result or throws. */
export type Answers = Record<string, unknown>;

const NOT_IMPLEMENTED = { code: -32601, message: 'Method not found' };

/** A store whose client returns fixed answers. Change `answers` for later calls. */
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
