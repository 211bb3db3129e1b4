import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../hooks';
import { changeDraft, dropDraft, leaveDraft, sendDraft } from './draftsSlice';

const UNCHANGED = {};
/** Names of the forms on all screens. The same one can be open in several tabs. */
const openForms: string[] = [];

/**
 * What the user has changed in a long form. It is in memory only, and gone with the user or once he leaves the form,
 * unless he has sent it: then it stays until it is accepted, and `drop` ends it.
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
