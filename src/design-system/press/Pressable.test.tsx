/*
 * Checks which touches, clicks and keys reach `onPress`, and how the element looks meanwhile.
 * Mouse gestures go through `press` or single events, timed ones through `touchAt`, and a mock
 * handler counts what gets through. A rerender during a gesture plays the app changing under the
 * finger. The last test covers the box of an `Icon` instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { touchAt } from '../../testing/touchAt';
import { Icon } from './Icon';
import { Pressable } from './Pressable';

/**
 * `fireEvent` derives no click from a mouse down and up, so the click is sent by hand. It carries
 * the end position, which `blockSwipe` compares with where the touch began.
 */
const press = (target: Element, slide: { x?: number; y?: number } = {}) => {
  fireEvent.mouseDown(target, { clientX: 100, clientY: 100, buttons: 1 });
  const end = { clientX: 100 + (slide.x ?? 0), clientY: 100 + (slide.y ?? 0) };
  fireEvent.mouseUp(target, end);
  fireEvent.click(target, end);
};

// Each axis is checked alone against a limit of 2 px: (2, -2) is still a press, while 3 px either
// way on one axis is too far.
test.each([
  { slide: { x: 2, y: -2 }, presses: 1 },
  { slide: { x: 3 }, presses: 0 },
  { slide: { y: -3 }, presses: 0 },
])('with blockSwipe, a touch that moves by $slide counts as $presses presses', ({ slide, presses }) => {
  const onPress = jest.fn();
  render(<Pressable blockSwipe onPress={onPress} testID="row" />);
  press(screen.getByTestId('row'), slide);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a press that began on another subject does not count, nor does the second tap of a double tap', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Pressable subject="BTC" onPress={onPress} testID="row" />);
  const row = screen.getByTestId('row');
  touchAt(row, 1000, () => rerender(<Pressable subject="ETH" onPress={onPress} testID="row" />));
  // This touch begins and ends on ETH, so the subject check lets it pass and only the double tap
  // window holds it back.
  touchAt(row, 1399);
  expect(onPress).not.toHaveBeenCalled();
  // The window's end is exclusive, and the tap ignored at 1399 did not extend it.
  touchAt(row, 1400);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a touch does not press what has moved under the finger', () => {
  const onPress = jest.fn();
  render(['BTC', 'ETH'].map((name) => <Pressable key={name} onPress={() => onPress(name)} testID={name} />));
  for (const name of ['BTC', 'ETH']) {
    // Both rounds put the finger down on ETH. The click lands on BTC first, which must do nothing,
    // then on ETH, which counts.
    fireEvent.pointerDown(screen.getByTestId('ETH'));
    fireEvent.click(screen.getByTestId(name), { detail: 1 });
  }
  expect(onPress.mock.calls).toEqual([['ETH']]);
});

test('it dims while touched, unless it is disabled', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Pressable onPress={onPress} testID="row" />);
  const row = screen.getByTestId('row');
  fireEvent.mouseDown(row, { buttons: 1 });
  expect(getComputedStyle(row).opacity).toBe('0.5');
  fireEvent.mouseUp(row);
  expect(getComputedStyle(row).opacity).toBe('1');

  rerender(<Pressable onPress={onPress} testID="row" disabled />);
  fireEvent.mouseDown(row, { buttons: 1 });
  expect(getComputedStyle(row).opacity).toBe('1');
  press(row);
  expect(onPress).not.toHaveBeenCalled();
});

test('of nested ones, only the innermost fires', () => {
  const outer = jest.fn();
  const inner = jest.fn();
  render(
    <Pressable onPress={outer}>
      <Pressable onPress={inner} testID="inner" />
    </Pressable>,
  );
  press(screen.getByTestId('inner'));
  expect([inner, outer].map((handler) => handler.mock.calls.length)).toEqual([1, 0]);
});

test.each(['checkbox', 'radio', 'switch', 'option', 'tab'] as const)('Space and Enter press a %s once', (role) => {
  const onPress = jest.fn();
  render(<Pressable role={role} onPress={onPress} testID="surface" />);
  const surface = screen.getByTestId('surface');
  act(() => surface.focus());
  fireEvent.keyDown(surface, { key: ' ' });
  // A held key repeats its keydown, which must not add a press.
  fireEvent.keyDown(surface, { key: ' ', repeat: true });
  fireEvent.keyUp(surface, { key: ' ' });
  expect(onPress).toHaveBeenCalledTimes(1);
  fireEvent.keyDown(surface, { key: 'Enter' });
  fireEvent.keyUp(surface, { key: 'Enter' });
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('an icon without a picture keeps its place', () => {
  render(<Icon name="nothing" size={16} width={20} testID="icon" />);
  const box = screen.getByTestId('icon');
  expect(box.childElementCount).toBe(0);
  expect(getComputedStyle(box)).toMatchObject({ width: '20px', height: '16px' });
});
