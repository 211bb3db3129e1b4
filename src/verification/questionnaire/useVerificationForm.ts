import { useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { useAppNavigation } from '../../navigation/routes';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useDraft } from '../../store/drafts/useDraft';
import { useToast } from '../../store/toasts/useToast';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { findErrors, type Schema } from './Schema';

const SAVING = 'verification/answers';

type FormOptions<Answers> = {
  /** The key of the form's draft. */
  name: string;
  /**
   * The answers that the exchange has stored. They fill all fields that the user hasn't changed, even if they load
   * late.
   */
  stored: Answers;
  schema: Schema<Answers>;
  /** Fields that show their errors immediately. Others do so after they lost the focus or the user tried to save. */
  initiallyTouched?: readonly string[];
};

/** Keeps browsers and keyboards from storing or sending what the user types. */
export const privateInputProps = { autoComplete: 'off', autoCorrect: false, spellCheck: false } as const;

type TextName<Answers> = {
  [Name in keyof Answers]-?: Answers[Name] extends string | undefined ? Name : never;
}[keyof Answers] &
  string;

type Saving = {
  answers: IndividualFormRecord;
  successText?: string;
  /** Replaces the app's text for the error, if there is a better one. */
  failureText?: string;
  /** The name of the analytics event, which doesn't include any answers. */
  event?: string;
  /** Allows saving while answers are missing. */
  mayBeIncomplete?: boolean;
  /** Asks the exchange after saving whether the step is complete. If not, the screen stays open. */
  checkStep?: () => Promise<boolean>;
};

/**
 * A form for the answers that the exchange stores. Spread `textField` or `field` into its inputs. `changes` has the
 * answers that aren't saved yet:
 *
 *     const { textField, changes, canSave, save } = useVerificationForm({ name: 'tax', stored, schema });
 *     <QuestionnaireScreen canSave={canSave} onSave={() => void save({ answers: changes, successText })}>
 *       <FormInput {...textField('city')} label="City" />
 */
export function useVerificationForm<Answers extends object>({
  name,
  stored,
  schema,
  initiallyTouched = [],
}: FormOptions<Answers>) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const analytics = useAnalytics();
  const { showToast } = useToast();
  const { act } = useActions();
  const isSaving = useIsUnderWay(SAVING);
  const { changes, change, markSent, drop } = useDraft<Answers>(name);
  const [touched, setTouched] = useState(initiallyTouched);
  const [isChecked, setIsChecked] = useState(false);

  const values = { ...stored, ...changes };
  const errors = findErrors(schema, values);
  const isValid = Object.keys(errors).length === 0;

  const touch = (path: string) => setTouched((before) => (before.includes(path) ? before : [...before, path]));

  /** The values can't change while they are being sent. */
  const setValues = (next: Partial<Answers>) => {
    if (!isSaving) change(next);
  };

  /** The state of a field, or of a part of it, given by its path in the schema. */
  const getFieldState = (path: string) => ({
    onBlur: () => touch(path),
    isInvalid: errors[path] !== undefined && (isChecked || touched.includes(path)),
    errorText: errors[path],
    isDisabled: isSaving,
  });

  const field = <Name extends keyof Answers & string>(name: Name) => ({
    ...getFieldState(name),
    value: values[name],
    onChange: (value: Answers[Name]) => setValues({ [name]: value } as unknown as Partial<Answers>),
  });

  const textField = (name: TextName<Answers>) => {
    const { value, onChange, ...state } = field(name);
    return {
      ...state,
      value: (value as string | undefined) ?? '',
      onChangeText: onChange as (text: string) => void,
      ...privateInputProps,
    };
  };

  /** Sends the answers and leaves the screen. If there are none, it just leaves. */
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
      // The user may have left the screen already
      if (navigation.isFocused()) navigation.goBack();
    };
    if (Object.keys(answers).length === 0) return leave();
    markSent();
    let isComplete: boolean | undefined = true;
    const { status } = await act({
      key: SAVING,
      request: async (params: IndividualFormRecord) => {
        const answer = await client.submitIndividualForm(params);
        // If this fails, the next press sends everything again
        if (checkStep) isComplete = await checkStep().catch(() => undefined);
        return answer;
      },
      params: answers,
      explainRefusal: () => failureText,
      // The state tells which answers and consents have arrived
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
    getFieldState,
    values,
    changes,
    setValues,
    /** Drops all changes. */
    drop,
    touch,
    isSaving,
    canSave: isValid && !isSaving,
    save,
  };
}
