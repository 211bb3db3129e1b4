import { useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
import { useAppNavigation } from '../../navigation/routes';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useDraft } from '../../store/drafts/useDraft';
import { useToast } from '../../store/toasts/useToast';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { findErrors, type Schema } from './Schema';

const SAVING = 'verification/answers';

type FormOptions<Answers> = {
  /** Sets its draft apart from those of the other forms. */
  name: string;
  /** What the exchange holds. It shows wherever the user hasn't changed anything, also when it comes later. */
  stored: Answers;
  schema: Schema<Answers>;
  /** Show at once what is wrong. The others show it once they have been left or the form was to be saved. */
  judgedAtOnce?: readonly string[];
};

/** Neither the browser nor the keyboard may keep what is typed into the field, nor send it anywhere. */
export const notKept = { autoComplete: 'off', autoCorrect: false, spellCheck: false } as const;

type TextName<Answers> = {
  [Name in keyof Answers]-?: Answers[Name] extends string | undefined ? Name : never;
}[keyof Answers] &
  string;

type Saving = {
  answers: IndividualFormRecord;
  successText?: string;
  /** Where there is a better text than the app's own for the error. */
  failureText?: string;
  /** For analytics, which learns that there was a change but not which. */
  event?: string;
  /** The answers go out as they are: the rest may follow. */
  mayBeIncomplete?: boolean;
  /** Asks the exchange, once it has the answers, whether that was all. The screen stays if it wasn't. */
  checkStep?: () => Promise<boolean>;
};

/**
 * A form over answers that the exchange holds. Its fields take their state from `textField` and `field`; `changes` has
 * what the exchange doesn't know yet:
 *
 *     const { textField, changes, canSave, save } = useVerificationForm({ name: 'tax', stored, schema });
 *     <QuestionnaireScreen canSave={canSave} onSave={() => void save({ answers: changes, successText })}>
 *       <FormInput {...textField('city')} label="City" />
 */
export function useVerificationForm<Answers extends object>({
  name,
  stored,
  schema,
  judgedAtOnce = [],
}: FormOptions<Answers>) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const analytics = useAnalytics();
  const { showToast } = useToast();
  const { act } = useActions();
  const isSaving = useIsUnderWay(SAVING);
  const { changes, change, markSent, drop } = useDraft<Answers>(name);
  const [touched, setTouched] = useState(judgedAtOnce);
  const [isChecked, setIsChecked] = useState(false);

  const values = { ...stored, ...changes };
  const errors = findErrors(schema, values);
  const isValid = Object.keys(errors).length === 0;

  const touch = (path: string) => setTouched((before) => (before.includes(path) ? before : [...before, path]));

  /** What was sent stays on screen until the answer. */
  const setValues = (next: Partial<Answers>) => {
    if (!isSaving) change(next);
  };

  /** Also for a part of an answer, by the path at which the schema judges it. */
  const stateOf = (path: string) => ({
    onBlur: () => touch(path),
    isInvalid: errors[path] !== undefined && (isChecked || touched.includes(path)),
    errorText: errors[path],
    isDisabled: isSaving,
  });

  const field = <Name extends keyof Answers & string>(name: Name) => ({
    ...stateOf(name),
    value: values[name],
    onChange: (value: Answers[Name]) => setValues({ [name]: value } as unknown as Partial<Answers>),
  });

  const textField = (name: TextName<Answers>) => {
    const { value, onChange, ...state } = field(name);
    return {
      ...state,
      value: (value as string | undefined) ?? '',
      onChangeText: onChange as (text: string) => void,
      ...notKept,
    };
  };

  /** Sends the answers and leaves the screen. Without any there is nothing to send. */
  const save = async ({
    answers,
    successText,
    failureText,
    event,
    mayBeIncomplete = false,
    checkStep,
  }: Saving): Promise<void> => {
    setIsChecked(true);
    if (!isValid && !mayBeIncomplete) return;
    const leave = () => {
      // The user may have gone to another screen meanwhile
      if (navigation.isFocused()) navigation.goBack();
    };
    if (Object.keys(answers).length === 0) return leave();
    markSent();
    let isComplete: boolean | undefined = true;
    const { status } = await act({
      key: SAVING,
      request: async (params: IndividualFormRecord) => {
        const answer = await client.submitIndividualForm(params);
        // Without its answer, the next press sends everything again
        if (checkStep) isComplete = await checkStep().catch(() => undefined);
        return answer;
      },
      params: answers,
      explainRefusal: () => failureText,
      // It says which of the answers have arrived, and whether a consent has
      reload: () => client.subscriptionManagers.settled('verification.state'),
    });
    if (status !== 'done' || isComplete === undefined) return;
    drop();
    if (event) analytics.trackEvent(event);
    if (successText) showToast({ variant: 'success', bottomText: successText });
    if (isComplete) leave();
  };

  return {
    field,
    textField,
    stateOf,
    values,
    changes,
    setValues,
    touch,
    isSaving,
    canSave: isValid && !isSaving,
    save,
  };
}
