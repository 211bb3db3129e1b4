import { fireEvent, render, screen } from '@testing-library/react';
import { TextInput } from 'react-native';
import { useEscapeKey } from './useEscapeKey';

function Field({ onEscape }: { onEscape: () => void }) {
  useEscapeKey(true, onEscape);
  return <TextInput testID="field" />;
}

test('the Escape key also works while a field has the focus', () => {
  const onPress = jest.fn();
  render(<Field onEscape={onPress} />);
  fireEvent.keyDown(screen.getByTestId('field'), { key: 'Escape' });
  expect(onPress).toHaveBeenCalledTimes(1);
});
