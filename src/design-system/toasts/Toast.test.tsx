/*
 * Renders toasts in a browser-like DOM and checks their tint, their text and their number of
 * icons. The second table also compares the visible text with what `readToast` gives to screen
 * readers.
 */
import { render, screen } from '@testing-library/react';
import type { ToastData } from '../../store/toasts/ToastData';
import { readToast } from './readToast';
import { Toast } from './Toast';

/**
 * Written the way computed styles return them, so the component's 0.50 is 0.5 here.
 */
const tints = { success: 'rgba(7, 182, 110, 0.3)', error: 'rgba(245, 54, 97, 0.3)', default: 'rgba(91, 97, 110, 0.5)' };

// The rows fix the order of the rules: "edit" wins over a trade's direction, a bought trade wins
// over "error", and a direction without `isTrade` changes nothing.
test.each<ToastData & { tint: keyof typeof tints }>([
  { tint: 'success', variant: 'success' },
  { tint: 'success', variant: 'confirm', isTrade: true, orderStatus: 'buy' },
  { tint: 'error', variant: 'confirm', isTrade: true, orderStatus: 'sell' },
  { tint: 'success', variant: 'error', isTrade: true, orderStatus: 'buy' },
  { tint: 'default', variant: 'edit', isTrade: true, orderStatus: 'sell' },
  { tint: 'error', variant: 'error' },
  { tint: 'default', variant: 'submit', orderStatus: 'buy' },
])('$variant, trade: $isTrade, $orderStatus: $tint', ({ tint, ...data }) => {
  const { container } = render(<Toast {...data} />);
  const backgrounds = [...container.querySelectorAll('div')].map(
    (element) => getComputedStyle(element).backgroundColor,
  );
  expect(backgrounds).toContain(tints[tint]);
});

// `coins` counts the currency icon, which needs an amount and a price other than the market price.
test.each<{ data: ToastData; text: string; coins: number }>([
  {
    data: { orderStatus: 'buy', amount: '0.1 BTC', price: '$67,412.50', currency: 'btc' },
    text: 'Buy0.1 BTC at $67,412.50',
    coins: 1,
  },
  { data: { amount: '0.1 BTC', price: 'Market Price', currency: 'btc' }, text: '0.1 BTC at Market Price', coins: 0 },
  { data: { price: '$67,412.50', currency: 'btc', bottomText: 'Saved' }, text: 'Saved', coins: 0 },
  {
    data: { variant: 'system', topText: 'Clipboard', listItems: ['a', 'b'] },
    text: 'System Notification- a\n- b',
    coins: 0,
  },
])('a toast reads $text', ({ data, text, coins }) => {
  const { container } = render(<Toast {...data} />);
  expect(container.textContent).toBe(text);
  // Hyphens, commas and gaps may differ between the two texts; the words and their order may not.
  const withoutGaps = (words: string) => words.replace(/[-,\s]/g, '');
  expect(withoutGaps(readToast(data))).toBe(withoutGaps(text));
  // The 1 is the toast's own icon. No `onClose` is passed, so there is no icon for closing.
  expect(container.querySelectorAll('svg')).toHaveLength(1 + coins);
  expect(screen.queryByText('Clipboard')).toBeNull();
});
