import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable, type PressableProps } from './Pressable';

// A phone's press surface takes no new touch while it is disabled, but reports the end of one that began before
jest.mock('./PressTarget', () => ({
  PressTarget: ({ onPress }: PressableProps) => (
    <button type="button" onClick={(event) => onPress?.(event as never)}>
      Buy
    </button>
  ),
}));

test('a press does nothing on a surface that was disabled under the finger', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Pressable onPress={onPress} />);
  rerender(<Pressable onPress={onPress} disabled />);
  fireEvent.click(screen.getByText('Buy'));
  expect(onPress).not.toHaveBeenCalled();
  rerender(<Pressable onPress={onPress} />);
  fireEvent.click(screen.getByText('Buy'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
