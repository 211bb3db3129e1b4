import { createAsyncThunk } from '@reduxjs/toolkit';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';

/** The extra argument of thunks: the client of their store. */
export type ThunkExtra = { zolvantClient: ZolvantClient };

type ThunkConfig = { extra: ThunkExtra; serializedErrorType: unknown };

/**
 * Creates a thunk that sends a request to the exchange. `unwrap()` rejects with the original error, including its code
 * and data. An empty answer counts as a failure.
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
