/*
 * Checks the text for codes of their own, for codes that borrow another's text, such as 2004 from
 * 2003 and 8 from 7, and for unknown ones.
 */
import { setJumioErrorMessage } from './setJumioErrorMessage';

const WHOM_TO_ASK = 'If you are still experiencing issues, please contact compliance@zolvant.example.';

// The text numbered 1111 belongs to code -1, so a received code of 1111 gets the default text.
test.each([
  [
    2004,
    'Verification failed because part of the document is not visible. Please try again with the complete document.',
  ],
  [-1, 'Verification failed because the ID has expired. Please use a valid ID.'],
  [8, 'Selfie failed. Please use the camera and try again.'],
  [13900, 'System is busy now. Please try again later.'],
  [100, 'Verification failed. Please try again.'],
  [1111, 'Verification failed. Please try again.'],
  [Number.NaN, 'Verification failed. Please try again.'],
  [undefined, 'Verification failed. Please try again.'],
])('code %s', (codeError, text) => {
  expect(setJumioErrorMessage({ codeError })).toBe(`${text} ${WHOM_TO_ASK}`);
});
