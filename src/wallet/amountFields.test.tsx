/*
 * Renders the two amount fields of the wallet and compares the text in the field with the value
 * kept in state. The small components stand in for the screens that own this state. One test
 * replaces the whole text, as pasting does; the other enters text through an input method, where
 * the cut to the maximum has to wait.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { createTestApp } from '../testing/createTestApp';
import { readAmount } from './amountText';
import { WithdrawalLimitInput } from './settings/limits/WithdrawalLimitInput';
import { WalletAmountInput } from './WalletAmountInput';

const none = () => {};

function Amount({ max }: { max?: number }) {
  const [amount, setAmount] = useState('');
  // Tells the field whether the entry was accepted; a refused one leaves the state unchanged.
  const change = (entry: string, isPasted?: boolean) => {
    const next = readAmount(entry, { decimals: 6, max, isPasted });
    if (next !== null) setAmount(next);
    return next !== null;
  };
  return (
    <>
      <WalletAmountInput currency="USDC" amount={amount} setAmount={change} onSetMaxAmount={none} />
      <span data-testid="text">{amount}</span>
    </>
  );
}

function Limit() {
  const [limit, setLimit] = useState('25000');
  return (
    <>
      <BottomSheet isOpen onDismiss={none}>
        <WithdrawalLimitInput
          {...{ currency: 'USDC', inputValue: limit, setInputValue: setLimit, withdrawalLimit: '25000' }}
          setIsEditing={none}
        />
      </BottomSheet>
      <span data-testid="text">{limit}</span>
    </>
  );
}

test.each([
  ['an amount', 'amount', <Amount key="" />],
  ['a daily limit', 'withdrawal-limit', <Limit key="" />],
])('%s pasted with separators keeps its value', (_, testId, form) => {
  render(<SheetHost>{form}</SheetHost>, createTestApp());
  const field = screen.getByTestId<HTMLInputElement>(testId);
  // The old text is selected first, so that each value replaces it as a whole. `fireEvent.change`
  // sends no `beforeinput` event, so the test sends one itself.
  const texts = ['1,000', '1000', '12,500.75', '1,5', '.5'].map((value) => {
    field.select();
    fireEvent(field, new InputEvent('beforeinput', { bubbles: true }));
    fireEvent.change(field, { target: { value } });
    return [field.value, screen.getByTestId('text').textContent];
  });
  // Each pair is the text shown and the value kept. The comma in "1,000" separates thousands,
  // while the one in "1,5" is read as the decimal point.
  expect(texts).toEqual([
    ['1,000', '1000'],
    ['1,000', '1000'],
    ['12,500.75', '12500.75'],
    ['1.5', '1.5'],
    ['.5', '.5'],
  ]);
});

test('an amount above the balance that is typed with an input method is only cut when it is finished', () => {
  render(<Amount max={5} />, createTestApp());
  const field = screen.getByTestId<HTMLInputElement>('amount');
  const read = () => [field.value, screen.getByTestId('text').textContent];
  // These are full-width characters. 1 is below the maximum of 5 and is kept; 12 is above it, so
  // the state stays empty and the field's text is left alone.
  const texts = ['１', '１２', '１２．５'].map((value) => {
    fireEvent.input(field, { target: { value }, isComposing: true });
    return read();
  });
  expect(texts).toEqual([
    ['１', '1'],
    ['１２', ''],
    ['１２．５', ''],
  ]);
  // Only now is 12.5 cut to the maximum, written with the six decimals of the field.
  fireEvent.compositionEnd(field);
  expect(read()).toEqual(['5.000000', '5.000000']);
});
