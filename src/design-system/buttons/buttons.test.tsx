/*
 * Checks which presses the buttons ignore and which value the switch shows. The tests render to a
 * DOM and fire browser events, and use `rerender` for changes that come from the parent. Where the
 * start of a press matters, pointer-down and click are fired separately, with the change in
 * between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { touchAt } from '../../testing/touchAt';
import { Pressable } from '../press/Pressable';
import { Button } from './Button';
import { DelayedButton } from './DelayedButton';
import { Switch } from './Switch';

// Undefined and null leave the decision to `isDisabled`, while an explicit false overrides it, so
// the button in the fourth row takes its press.
test.each([
  { given: { isDisabled: true }, presses: 0 },
  // A caller that passes on a `disabled` it was never given
  { given: { isDisabled: true, disabled: undefined }, presses: 0 },
  { given: { isDisabled: true, disabled: null as unknown as undefined }, presses: 0 },
  { given: { isDisabled: true, disabled: false }, presses: 1 },
  { given: { disabled: true }, presses: 0 },
])('a button with $given takes $presses presses', ({ given, presses }) => {
  const onPress = jest.fn();
  render(
    <Button {...given} onPress={onPress}>
      Buy {2}
    </Button>,
  );
  // `Buy {2}` arrives as more than one child, so finding "Buy 2" also shows that the pieces share
  // one label.
  fireEvent.click(screen.getByText('Buy 2'));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a button ignores a press that began while it had another subject', () => {
  const onPress = jest.fn();
  const button = (amount: string) => (
    <Button subject={amount} onPress={onPress}>
      Buy
    </Button>
  );
  const { rerender } = render(button('125'));
  // The amount changes from 125 to 130 during the touch. The press was meant for 125 and must not
  // count for 130.
  touchAt(screen.getByRole('button'), 1000, () => rerender(button('130')));
  expect(onPress).not.toHaveBeenCalled();
  // With no change during the touch, the press counts, so the new subject doesn't block later
  // presses.
  touchAt(screen.getByRole('button'), 2000);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a button ignores a touch that began while it was disabled', () => {
  const onPress = jest.fn();
  const button = (isDisabled: boolean) => (
    <Button isDisabled={isDisabled} onPress={onPress}>
      Buy
    </Button>
  );
  const { rerender } = render(button(true));
  // `whenDown` runs between pointer-down and click, so a rerender in it happens while the finger
  // is still down.
  const touch = (whenDown: () => void) => {
    fireEvent.pointerDown(screen.getByText('Buy'));
    whenDown();
    // Browsers set `detail` to 1 for a single click by pointer and to 0 for one from the keyboard.
    // The text is looked up again in case the rerender has replaced the element.
    fireEvent.click(screen.getByText('Buy'), { detail: 1 });
  };
  touch(() => rerender(button(false)));
  expect(onPress).not.toHaveBeenCalled();
  // The button is already enabled at pointer-down, so this touch counts.
  touch(() => {});
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a delayed button ignores presses that began during its delay, and is delayed again after being covered', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const inApp = (isCovered: boolean) => (
    <CoveredContext value={isCovered}>
      <DelayedButton onPress={onPress}>Send</DelayedButton>
    </CoveredContext>
  );
  const { rerender } = render(inApp(false));
  const button = () => screen.getByRole('button');
  fireEvent.click(button());
  const touched = button();
  // This press begins during the delay and ends after it, so it must not count even though the
  // button is enabled by then.
  fireEvent.pointerDown(touched);
  // Exactly the delay of `DelayedButton`. `act` applies the state change from the timer before the
  // next click.
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.click(button(), { detail: 1 });
  expect(onPress).not.toHaveBeenCalled();
  // A click with no pointer-down of its own, as a keyboard makes, counts once the delay is over.
  fireEvent.click(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(inApp(true));
  // Time spent covered doesn't use up the delay: after 5000 ms the click that follows uncovering
  // is still ignored, and the count stays at 1.
  act(() => jest.advanceTimersByTime(5000));
  rerender(inApp(false));
  fireEvent.click(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

// `shown` lists the state at first, after a click, and after the parent passes false. With its own
// state the switch turns off at the click. Otherwise it keeps showing the parent's true until the
// rerender.
test.each([
  { ignoreExternalValue: true, shown: [true, false, false] },
  { ignoreExternalValue: false, shown: [true, true, false] },
])('a switch with ignoreExternalValue $ignoreExternalValue', ({ ignoreExternalValue, shown }) => {
  // Stands for a pressable row around the switch, which must not react when the switch is clicked.
  const around = jest.fn();
  const onValueChange = jest.fn();
  const element = (value: boolean) => (
    <Pressable onPress={around}>
      <Switch
        aria-label="Sounds"
        value={value}
        ignoreExternalValue={ignoreExternalValue}
        onValueChange={onValueChange}
      />
    </Pressable>
  );
  const { rerender } = render(element(true));
  const control = screen.getByRole<HTMLInputElement>('switch');
  const seen = [control.checked];
  fireEvent.click(control);
  seen.push(control.checked);
  rerender(element(false));
  seen.push(control.checked);

  expect(seen).toEqual(shown);
  // In both modes the click reports false once, even where the switch still shows true, and the
  // rerender reports nothing.
  expect(onValueChange.mock.calls).toEqual([[false]]);
  expect(around).not.toHaveBeenCalled();
});
