/*
 * Checks which fields the sign-up schemas refuse, by changing a few values of a valid form at a
 * time. The table runs against the second step, which covers every field.
 */
import { getRegisterFirstStepSchema, getRegisterSecondStepSchema, type SignupFormValues } from './signupSchemas';

/**
 * Must stay valid as a whole, or each row would report extra fields. "Abc12" has exactly the five
 * characters that a username needs.
 */
const good: SignupFormValues = {
  email: 'new@zolvant.example',
  username: 'Abc12',
  password: 'Twelve-chars1',
  confirmedPassword: 'Twelve-chars1',
  country: { name: 'Iceland', code: 'ISL', alt_code: 'IS' },
  isAcceptTermsAndPolicy: true,
};
/**
 * Repeats the password as its confirmation unless told otherwise, so a row about password rules
 * doesn't fail for a mismatch too.
 */
const password = (text: string, confirmedPassword = text) => ({ password: text, confirmedPassword });

test.each<[values: Partial<SignupFormValues>, wrong: string[]]>([
  [{ email: '' }, ['email']],
  [{ email: 'new@zolvant' }, ['email']],
  [{ email: 'new/user@zolvant.example' }, []],
  [{ username: 'Abc1' }, ['username']],
  [{ username: 'Abc_12' }, ['username']],
  [password('Twelve-char1'), []],
  [password('Eleven-ch-1'), ['password']],
  [password('no-capital-12'), ['password']],
  [password('Under_score_1'), ['password']],
  [password('Blank counts 1'), []],
  [password('Padded-1    '), ['password']],
  [password('Twelve-char1 ', 'Twelve-char1'), []],
  [
    { ...password('Twelve-char1', 'Twelve-char2'), username: '', isAcceptTermsAndPolicy: false },
    ['username', 'isAcceptTermsAndPolicy', 'confirmedPassword'],
  ],
  [{ country: { name: '', code: '', alt_code: '' } }, ['country']],
])('%j', (values, wrong) => {
  // "Padded-1" with four blanks is 12 characters long but 8 once trimmed, so it's refused.
  const { error } = getRegisterSecondStepSchema().safeParse({ ...good, ...values });
  // Sets ignore order and repeats: an empty username breaks two rules but counts once. A valid
  // form has no error, which gives an empty set.
  expect(new Set(error?.issues.map(({ path }) => path[0]))).toEqual(new Set(wrong));
});

test('the first step needs no password', () => {
  expect(getRegisterFirstStepSchema().safeParse({ ...good, ...password(''), username: '' }).success).toBe(true);
});
