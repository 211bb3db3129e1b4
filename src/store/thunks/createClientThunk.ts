import { createAsyncThunk } from '@reduxjs/toolkit';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';

/** What thunks get beside the state: the client that their store was made for. */
export type ThunkExtra = { zolvantClient: ZolvantClient };

type ThunkConfig = { extra: ThunkExtra; serializedErrorType: unknown };

/**
 * An action that asks the exchange. `unwrap()` of its dispatch rejects with the error itself, code and data included. An
 * answer without anything in it is a failure, too.
 */
export function createClientThunk<Result, Argument = void>(
  type: string,
  run: (client: ZolvantClient, argument: Argument) => Result | Promise<Result>,
) {
  return createAsyncThunk<Result, Argument, ThunkConfig>(
    type,
    async (argument, { extra }) => {
      const result = await run(extra.zolvantClient, argument);
      if (result === null || result === undefined) throw new Error('The answer was empty');
      return result;
    },
    { serializeError: (error) => error },
  );
}
