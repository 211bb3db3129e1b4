import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

export type Errors = { readonly [path in string]?: string };

/**
 * Says what is wrong with the answer that it stands for, in the language of the moment, or with which of its parts.
 * Nothing when that may stand.
 */
export type Rule<Answers> = (answers: Answers) => string | Errors | undefined;

/** The rules of a step, by the field or the path at which their texts show. */
export type Schema<Answers> = { readonly [path in string]?: Rule<Answers> };

/** What is wrong with the answers, by path. Empty when they pass. */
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

/** The text of the message, unless everything is right. */
export const unless = (isRight: unknown, id: MessageId): string | undefined => (isRight ? undefined : t(id));

/** Whether there is an answer at all. "No" is one. */
export const isAnswered = (answer: unknown): boolean => answer !== undefined && answer !== null && answer !== '';
