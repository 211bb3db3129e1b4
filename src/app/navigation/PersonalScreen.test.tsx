/*
 * Checks with a small stateful form that `PersonalScreen` ties what is typed to the user: a login
 * with the same id keeps it, one with another id drops it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { createTestApp } from '../../testing/createTestApp';
import { PersonalScreen } from './PersonalScreen';

function Form() {
  const [text, setText] = useState('');
  return <TextInput testID="amount" value={text} onChangeText={setText} />;
}

test('what a user has typed stays while they are logged in, and is gone for the next one', async () => {
  const app = createTestApp();
  await app.logIn(1);
  render(<Form />, {
    wrapper: ({ children }) => (
      <app.wrapper>
        <PersonalScreen>{children}</PersonalScreen>
      </app.wrapper>
    ),
  });
  // Looked up on each call, as a reset mounts a new element and an old reference would keep its
  // text.
  const field = () => screen.getByTestId<HTMLInputElement>('amount');
  fireEvent.change(field(), { target: { value: '5' } });
  await app.logIn(1);
  expect(field().value).toBe('5');
  await app.logIn(2);
  expect(field().value).toBe('');
});
