/*
 * Renders two boundaries side by side, one around a component that throws until its data exists,
 * and follows the failure from message and report to a successful retry.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { ScreenBoundary } from './ScreenBoundary';

const ticker: { stats?: { low: number } } = {};
/**
 * Throws while `stats` is undefined; the cast only quiets the type checker.
 */
const Low = () => <Text>{`Low ${(ticker.stats as { low: number }).low}`}</Text>;

test('a screen that throws leaves the others alone, is reported and can be tried again', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <>
      <ScreenBoundary>
        <Low />
      </ScreenBoundary>
      <ScreenBoundary>
        <Text>Neighbour</Text>
      </ScreenBoundary>
    </>,
  );
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(screen.getByText('Neighbour')).toBeTruthy();
  expect(consoleError).toHaveBeenCalledWith(expect.stringContaining('A screen failed: '));

  // Changing the object renders nothing; the retry does, and then finds the value.
  ticker.stats = { low: 7 };
  fireEvent.click(screen.getByText('Try again'));
  expect(screen.getByText('Low 7')).toBeTruthy();
  consoleError.mockRestore();
});
