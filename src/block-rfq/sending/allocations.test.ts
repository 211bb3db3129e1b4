/*
 * Feeds lists of actions to blockRfqTradeAllocationReducer, starting from no shares, and checks
 * the list that comes out. Shares are added first and then filled in one by one, so the reducer
 * also passes through states in which later shares have no value yet. The cases cover both
 * directions of the conversion, the rounding remainder, and which shares count as the same.
 */
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';
import { type AllocationAction, blockRfqTradeAllocationReducer } from './blockRfqTradeAllocationReducer';

const own = (user_id: number): BlockRfqTradeAllocation => ({ user_id, accountName: '', isMainAccount: false });
const client = (client_link_id: number): BlockRfqTradeAllocation => ({
  client_info: { client_id: 1, client_link_id, name: '' },
  clientName: '',
  companyName: '',
  user_id: 1,
  confirmationsRequired: false,
});
const after = (...actions: AllocationAction[]) =>
  actions.reduce(blockRfqTradeAllocationReducer, [] as readonly BlockRfqTradeAllocation[]);
const add = (allocation: BlockRfqTradeAllocation) => ({ type: 'addAllocation', allocation }) as const;

// In the second case 1 + 1 falls short of 3, so no remainder is added and the percentages stay at
// 66.66 in total.
test.each([
  [3, [1, 2], [33.33, 66.67]],
  [3, [1, 1], [33.33, 33.33]],
  [10, [5, 5], [50, 50]],
  [10, [5, undefined], [50, undefined]],
])('of %d, the amounts %j are %j percent', (totalAmount, amounts, percents) => {
  const changes = amounts.map(
    (amount, index) => ({ type: 'updateAllocationAmount', identity: own(index), amount, totalAmount }) as const,
  );
  const state = after(...amounts.map((_, index) => add(own(index))), ...changes);
  expect(state.map(({ percentageAmount }) => percentageAmount)).toEqual(percents);
});

test('percentages become multiples of the amount step, and the largest share gets the remainder', () => {
  const changes = [33.33, 33.33, 33.34].map(
    (percentageAmount, index) =>
      ({
        type: 'updatePercentageAllocationAmount',
        identity: own(index),
        percentageAmount,
        totalAmount: 1,
        totalAmountStep: 0.1,
      }) as const,
  );
  const state = after(add(own(0)), add(own(1)), add(own(2)), ...changes);
  // A third of 1 becomes 0.3 at a step of 0.1. That makes 0.9, and the missing 0.1 goes to the
  // share of 33.34 percent.
  expect(state.map(({ amount }) => amount)).toEqual([0.3, 0.3, 0.4]);
});

test('each account and each link of a client can be added once, and removed without the others', () => {
  // All three have user_id 1, and both clients have client_id 1, so only the link tells the
  // clients apart.
  const shares = [own(1), client(1), client(2)];
  const all = after(...shares.map(add), ...shares.map(add));
  expect(all).toHaveLength(3);
  const remove = (identity: BlockRfqTradeAllocation) =>
    ({ type: 'removeAllocation', identity, isAllocationAmountInPercentage: false, totalAmount: 10 }) as const;
  expect(after(...shares.map(add), remove(client(1)))).toMatchObject([own(1), client(2)]);
  expect(after(add(own(1)), remove(own(1)))).toEqual([]);
});
