import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable, type PressableProps } from './Pressable';

// On phones, a disabled `Pressable` ignores new touches, but still reports a press that began before
jest.mock('./PressTarget', () => ({
  PressTarget: ({ onPress }: PressableProps) => (
    <button type="button" onClick={(event) => onPress?.(event as never)}>
      Buy
    </button>
  ),
}));

test('a press does nothing if the button was disabled during the touch', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Pressable onPress={onPress} />);
  rerender(<Pressable onPress={onPress} disabled />);
  fireEvent.click(screen.getByText('Buy'));
  expect(onPress).not.toHaveBeenCalled();
  rerender(<Pressable onPress={onPress} />);
  fireEvent.click(screen.getByText('Buy'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
