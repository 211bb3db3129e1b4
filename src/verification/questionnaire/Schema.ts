import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

export type Errors = { readonly [path in string]?: string };

/**
 * Checks one answer. Returns its error in the current language, or the errors of its parts by path; undefined if it is
 * valid.
 */
export type Rule<Answers> = (answers: Answers) => string | Errors | undefined;

/** The rules of a form, by the field or path at which their errors are shown. */
export type Schema<Answers> = { readonly [path in string]?: Rule<Answers> };

/** The errors of the answers, by path. Empty if they are valid. */
export function findErrors<Answers>(schema: Schema<Answers>, answers: Answers): Errors {
  return Object.fromEntries(
    Object.entries(schema).flatMap(([path, rule]) => {
      const found = rule?.(answers);
      if (typeof found !== 'object') return found === undefined ? [] : [[path, found]];
      return Object.entries(found).map(([part, text]) => [`${path}.${part}`, text]);
    }),
  );
}

export const isValid = <Answers>(schema: Schema<Answers>, answers: Answers): boolean =>
  Object.values(schema).every((rule) => rule?.(answers) === undefined);

/** The message, unless the condition holds. */
export const unless = (isRight: unknown, id: MessageId): string | undefined => (isRight ? undefined : t(id));

/** Whether there is an answer; `false` and 0 count as one. */
export const isAnswered = (answer: unknown): boolean => answer !== undefined && answer !== null && answer !== '';
