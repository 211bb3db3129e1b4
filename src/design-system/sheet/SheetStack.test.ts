import { type SheetContent, SheetStack } from './SheetStack';

const usual: SheetContent = {
  element: null,
  isModal: true,
  isBusy: false,
  closesOnBack: true,
  closesOnEscape: true,
};

test('sheets close from the top, and each reports once that it is gone', () => {
  const stack = new SheetStack();
  const gone: string[] = [];
  const lower = stack.open(usual, () => gone.push('lower'));
  const upper = stack.open(usual, () => gone.push('upper'));
  const leaving = () => stack.getSheets().flatMap(({ id, isLeaving }) => (isLeaving ? id : []));

  stack.update(upper, { ...usual, isBusy: true });
  for (const press of [stack.pressBack, stack.pressEscape, stack.closeTopMost]) press();
  stack.update(upper, { ...usual, closesOnBack: false, closesOnEscape: false });
  for (const press of [stack.pressBack, stack.pressEscape]) press();
  expect(leaving()).toEqual([]);
  stack.update(upper, usual);
  stack.pressBack();
  expect(leaving()).toEqual([upper]);
  stack.closeTopMost();
  expect(leaving()).toEqual([lower, upper]);
  stack.closeTopMost();

  expect(gone).toEqual([]);
  for (const id of [upper, upper, lower]) stack.remove(id);
  expect(gone).toEqual(['upper', 'lower']);
});

test('a sheet beside the screen leaves the back button to others', () => {
  const stack = new SheetStack();
  const dialog = stack.open(usual, () => {});
  stack.open({ ...usual, isModal: false, closesOnBack: false }, () => {});
  stack.pressBack();
  expect(stack.getSheets().map(({ id, isLeaving }) => isLeaving && id)).toEqual([dialog, false]);
});

test('the next default sheet takes the prepared frame, which is no sheet until then', () => {
  const stack = new SheetStack();
  const read = () => stack.getSheets().map(({ id, isSpare }) => [id, isSpare]);
  const discard = stack.prepare(null);
  const [spare] = stack.getSheets();
  stack.closeTopMost();
  expect(read()).toEqual([[spare?.id, true]]);

  const unusual = stack.open(usual, () => {});
  expect(unusual).not.toBe(spare?.id);
  expect(stack.open({ ...usual, hasUsualFrame: true }, () => {})).toBe(spare?.id);
  expect(read()).toEqual([
    [unusual, false],
    [spare?.id, false],
  ]);
  expect(stack.open({ ...usual, hasUsualFrame: true }, () => {})).not.toBe(spare?.id);
  discard();
  expect(stack.getSheets()).toHaveLength(3);
});
