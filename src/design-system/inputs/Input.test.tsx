/*
 * Checks that `Input` reports a blur exactly when it reported the focus before it, whatever
 * `isDisabled` is by then.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Input } from './Input';

test('a field that is disabled while it has the focus still reports when it loses it, and takes no new focus', () => {
  const heard: string[] = [];
  const element = (isDisabled: boolean) => (
    <Input label="Code" isDisabled={isDisabled} onFocus={() => heard.push('focus')} onBlur={() => heard.push('blur')} />
  );
  const { rerender } = render(element(false));
  const field = screen.getByLabelText('Code');
  fireEvent.focus(field);
  rerender(element(true));
  fireEvent.blur(field);
  // Ignored, as the field is disabled by now, and so is the blur that follows.
  fireEvent.focus(field);
  fireEvent.blur(field);
  expect(heard).toEqual(['focus', 'blur']);
});
