import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { notSentError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { useLoaded } from '../../live/useLoaded';
import { useActions } from '../../session/actions/ActionsContext';

const KEY = 'blockRfqUserInternalNotes';

/** By user id. */
type Notes = Record<string, string>;

/** The user's own notes about the identities, which the exchange stores as one record. */
export function useBlockRfqUserInfoNotes() {
  const client = useZolvantClient();
  const { act } = useActions();
  const { value: notes = {}, reload } = useLoaded<Notes>(
    async ({ getFromKeyValueStore }) => (await getFromKeyValueStore({ key: KEY })) ?? {},
    [],
    { failure: 'The notes were not loaded', isPrivate: true },
  );
  useFocusEffect(useCallback(() => void reload(), [reload]));

  /** Adds the note to those stored at this moment, since saving replaces all notes. */
  const saveUserNote = useCallback(
    async (userId: number, note: string): Promise<boolean> => {
      const { status } = await act({
        key: KEY,
        request: async (params: { userId: number; note: string }) => {
          const { user } = client.mainConnection;
          const stored = ((await client.getFromKeyValueStore({ key: KEY })) ?? {}) as Notes;
          // Otherwise, one user's notes would replace another's
          if (client.mainConnection.user !== user) throw notSentError();
          await client.saveToKeyValueStore(KEY, { ...stored, [params.userId]: params.note });
          return 'ok';
        },
        params: { userId, note },
        // Saving again does no harm
        unansweredText: t('commonScreen.error.notCarriedOut'),
      });
      await reload();
      return status === 'done';
    },
    [act, client, reload],
  );
  return { notes, saveUserNote };
}
