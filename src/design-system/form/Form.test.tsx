/*
 * Renders real forms and sends Enter to whichever element has the focus, so the tests cover
 * `Input`, `FieldOrder` and `SubmitButton` together. The first follows Enter through the fields to
 * the submit, and the second checks the buttons that Enter must not press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Button } from '../buttons/Button';
import { Input } from '../inputs/Input';
import { Form } from './Form';
import { SubmitButton } from './SubmitButton';

/**
 * Falls back to the body when nothing has the focus. `options` can add event properties such as
 * `repeat`.
 */
const enter = (options = {}) =>
  fireEvent.keyDown(document.activeElement ?? document.body, { key: 'Enter', ...options });
const focused = () => document.activeElement?.getAttribute('aria-label');

test('Enter goes to the next field that can be filled in, also to one that came later, and then sends the form', () => {
  const onSubmit = jest.fn();
  const form = (withCode: boolean) => (
    <Form>
      <Input label="Email" />
      {withCode && <Input label="Code" />}
      <Input label="Country" isDisabled />
      <Input label="Password" />
      <SubmitButton onPress={onSubmit}>Log In</SubmitButton>
    </Form>
  );
  const { rerender } = render(form(false));
  // "Code" registers last, after "Password", but sits before it on the page. Enter must follow the
  // page, not the order of registration.
  rerender(form(true));
  act(() => screen.getByLabelText('Email').focus());
  enter();
  expect(focused()).toBe('Code');
  enter();
  expect(focused()).toBe('Password');
  // The key is held down
  enter({ repeat: true });
  // Without the check for repeats, this second Enter in "Password" would already have sent the
  // form.
  expect(onSubmit).not.toHaveBeenCalled();
  enter();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(focused()).toBe('Password');
});

// In the first and third case no `submit` is registered with the form. In the second one is, but
// it does nothing.
test.each([
  { what: 'a disabled button', FormButton: SubmitButton, isDisabled: true },
  { what: 'the button of a covered form', FormButton: SubmitButton, isCovered: true },
  { what: 'the button of a form that moves money', FormButton: Button },
])('Enter leaves $what alone', ({ FormButton, isDisabled, isCovered = false }) => {
  const onPress = jest.fn();
  render(
    <CoveredContext value={isCovered}>
      <Form>
        <Input label="Amount" />
        <FormButton isDisabled={isDisabled} onPress={onPress}>
          Send
        </FormButton>
      </Form>
    </CoveredContext>,
  );
  act(() => screen.getByLabelText('Amount').focus());
  enter();
  expect(onPress).not.toHaveBeenCalled();
});
