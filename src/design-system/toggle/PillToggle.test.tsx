/*
 * Checks that a press reports the key and index of an option, while the chosen segment keeps
 * following `value`, which stays the same here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { PillToggle } from './PillToggle';

const options = [
  { key: 1, label: 'Buy' },
  { key: 2, label: 'Sell' },
];

// No option has key 3, so the first one counts as chosen.
test.each([
  { value: 2, disabled: false, chosen: 'Sell', reports: [[2, 1]] },
  { value: 3, disabled: false, chosen: 'Buy', reports: [[2, 1]] },
  { value: 1, disabled: true, chosen: 'Buy', reports: [] },
])('value $value, disabled $disabled: $chosen is chosen, also after a press on another', async (example) => {
  const onChange = jest.fn();
  render(<PillToggle options={options} value={example.value} disabled={example.disabled} onChange={onChange} />);
  // The handler awaits the haptic before it calls `onChange`, hence the async act.
  await act(async () => {
    fireEvent.click(screen.getByText('Sell'));
  });
  expect(onChange.mock.calls).toEqual(example.reports);
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe(example.chosen);
});
