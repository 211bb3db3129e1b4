import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { createTestApp } from '../../testing/createTestApp';
import { WheelPicker } from './WheelPicker';

const options = Array.from({ length: 12 }, (_, index) => String(index));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(value = '0') {
  const chosen: string[] = [];
  render(
    <WheelPicker
      options={options}
      value={value}
      onChange={(option) => chosen.push(option)}
      renderItem={(option) => <Text>{option}</Text>}
    />,
    createTestApp(),
  );
  const wheel = screen.getByTestId('wheel');
  const pause = () => act(() => void jest.advanceTimersByTime(300));
  /** The wheel moves through these rows. */
  const move = (...rows: number[]) => {
    for (const row of rows) {
      wheel.scrollTop = row * 40;
      fireEvent.scroll(wheel);
      act(() => void jest.advanceTimersByTime(40));
    }
  };
  const turn = (...rows: number[]) => {
    fireEvent.wheel(wheel);
    move(...rows);
  };
  return { chosen, pause, move, turn, press: (row: number) => fireEvent.click(screen.getByTestId(`wheel.${row}`)) };
}

test('a pressed row stays chosen while the wheel pauses on its way there', () => {
  const { chosen, pause, move, turn, press } = open();
  press(5);
  move(1, 2);
  pause();
  move(3, 4, 5);
  pause();
  expect(chosen).toEqual(['5']);
  turn(6, 7);
  expect(chosen).toEqual(['5', '6', '7']);
});

test('a press on the row in the centre stops a turning wheel there', () => {
  const { chosen, pause, move, turn, press } = open();
  turn(1, 2, 3);
  press(3);
  move(4, 5, 4, 3);
  pause();
  expect(chosen).toEqual(['1', '2', '3']);
});

test('a turn by the user replaces a pressed row', () => {
  const { chosen, pause, move, turn, press } = open();
  press(5);
  move(2);
  turn(7, 9);
  pause();
  expect(chosen).toEqual(['5', '7', '9']);
});

test('rows that a wheel reports while it opens are not chosen', () => {
  const { chosen, pause, move, turn } = open('5');
  move(0);
  pause();
  move(5);
  pause();
  expect(chosen).toEqual([]);
  turn(4);
  expect(chosen).toEqual(['4']);
});

test('a wheel that the Tab key or a screen reader scrolls keeps the pressed row, and keys choose another', () => {
  const { chosen, pause, move, press } = open();
  press(3);
  move(3);
  pause();
  move(6);
  pause();
  expect(chosen).toEqual(['3']);
  fireEvent.keyDown(screen.getByTestId('wheel.3'), { key: 'ArrowDown' });
  expect(chosen).toEqual(['3', '4']);
  expect(document.activeElement).toBe(screen.getByTestId('wheel.4'));
  fireEvent.keyDown(screen.getByTestId('wheel.4'), { key: 'End' });
  expect(chosen).toEqual(['3', '4', '11']);
  expect(document.activeElement).toBe(screen.getByTestId('wheel.11'));
});
