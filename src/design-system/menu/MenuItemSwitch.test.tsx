/*
 * Presses the switch of a menu row under fake timers and reads its checked state, to pin down the
 * order of events: the flip comes first, the report follows after 100 ms, and then the parent's
 * `value` can take over again.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { passTime } from '../../testing/passTime';
import { MenuItemSwitch } from './MenuItemSwitch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const isOn = () => screen.getByRole<HTMLInputElement>('switch').checked;
const press = () => fireEvent.click(screen.getByRole('switch'));

test('every press flips the switch at once and is reported 100 ms later', async () => {
  const onPress = jest.fn();
  render(<MenuItemSwitch title="Order sounds" value={false} onPress={onPress} />);
  press();
  expect(isOn()).toBe(true);
  // The second press comes at 50 ms, before the first is reported. Each press has its own timer,
  // so the reports arrive at 100 and 150 ms and neither cancels the other.
  await passTime(50);
  press();
  expect([isOn(), onPress.mock.calls.length]).toEqual([false, 0]);
  await passTime(50);
  expect(onPress).toHaveBeenCalledTimes(1);
  await passTime(50);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  { answer: 'resolves', change: () => Promise.resolve() },
  { answer: 'rejects', change: () => Promise.reject(new Error('refused')) },
])('a refused change turns the switch back when the promise $answer', async ({ change }) => {
  render(<MenuItemSwitch title="Order sounds" value onPress={change} />);
  press();
  expect(isOn()).toBe(false);
  // Runs the handler and lets its promise settle. `value` was true all along, so dropping the flip
  // turns the switch on again.
  await passTime(100);
  expect(isOn()).toBe(true);
});

test('a value that changes elsewhere wins over a press', async () => {
  const element = (value: boolean) => <MenuItemSwitch title="Order sounds" value={value} onPress={() => {}} />;
  const { rerender } = render(element(false));
  press();
  // This handler returns no promise, so the flip outlasts the report.
  await passTime(100);
  expect(isOn()).toBe(true);
  // The change to true makes the component forget the press, so it follows `value` back to false.
  // Rendering false straight away would be no change, and the switch would stay on.
  rerender(element(true));
  rerender(element(false));
  expect(isOn()).toBe(false);
});
