import { SheetStack } from './SheetStack';

test('sheets close from the top, and each one says once that it is gone', () => {
  const stack = new SheetStack();
  const gone: string[] = [];
  const lower = stack.open('lower', () => gone.push('lower'));
  const upper = stack.open('upper', () => gone.push('upper'));
  const leaving = () => stack.getSheets().filter(({ isLeaving }) => isLeaving);

  stack.setPinned(upper, true);
  stack.pressBack();
  expect(leaving()).toEqual([]);
  stack.setPinned(upper, false);
  stack.pressBack();
  expect(leaving().map(({ id }) => id)).toEqual([upper]);
  stack.closeTopMost();
  expect(leaving().map(({ id }) => id)).toEqual([lower, upper]);
  stack.closeTopMost();

  expect(gone).toEqual([]);
  for (const id of [upper, upper, lower]) stack.remove(id);
  expect(gone).toEqual(['upper', 'lower']);
});
