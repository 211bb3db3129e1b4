import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../hooks';
import { changeDraft, dropDraft, leaveDraft, sendDraft } from './draftsSlice';

const UNCHANGED = {};
/** Names of all open forms. A form can be open in several tabs at once. */
const openForms: string[] = [];

/**
 * Keeps the user's changes in a long form, in memory only. They are dropped at a logout, or when the user leaves the
 * form without submitting it. After `markSent` they stay until `drop`, which is for when the exchange has accepted
 * them.
 */
export function useDraft<Answers extends object>(form: string) {
  const dispatch = useAppDispatch();
  const changes = useAppSelector(({ drafts }): Partial<Answers> => drafts[form]?.changes ?? UNCHANGED);
  const change = useCallback(
    (changes: Partial<Answers>) => void dispatch(changeDraft({ form, changes })),
    [dispatch, form],
  );
  const markSent = useCallback(() => void dispatch(sendDraft(form)), [dispatch, form]);
  const drop = useCallback(() => void dispatch(dropDraft(form)), [dispatch, form]);

  useEffect(() => {
    openForms.push(form);
    return () => {
      openForms.splice(openForms.indexOf(form), 1);
      if (!openForms.includes(form)) dispatch(leaveDraft(form));
    };
  }, [dispatch, form]);

  return { changes, change, markSent, drop };
}
