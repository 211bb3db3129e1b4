/*
 * Renders the bar and checks its text from vega to the end, where a rho of 0 still gets its
 * column.
 */
import { render } from '@testing-library/react';
import { GreeksCardBar } from './GreeksCardBar';

test('small greeks of a cheap coin are not shown as 0', () => {
  const { container } = render(<GreeksCardBar delta={250} gamma={0.5} vega={0.0042} theta={-0.0031} rho={0} />);
  expect(container.textContent).toMatch(/Vega ν0\.0042Theta θ-0\.0031Rho ρ0\.00$/);
});
