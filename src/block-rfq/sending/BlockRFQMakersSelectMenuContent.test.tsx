/*
 * Checks that the confirmation drawer keeps an RFQ as it stood when submit was pressed. Each case
 * loads one user info answer, submits, swaps the answer, loads again and renders with no makers
 * selected. It then confirms and compares the request with the state before the swap.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { BlockRFQMakersSelectMenuContent } from './BlockRFQMakersSelectMenuContent';

const CREATE = 'private/create_block_rfq';
const USER_INFO = 'private/get_block_rfq_user_info';
const rfq = {
  currency: 'BTC',
  legs: [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount: 200_000, price: 0 }],
  strategy: 'Single Leg',
  formattedStrategyName: 'Future',
  isBasisTrade: false,
  isDiscloseIdentity: true,
};
const withIdentity = { users: [{ user_id: 5, identity: 'DESK', is_maker: false }] };
const withoutIdentity = { users: [] };
/**
 * The anonymous case needs enough names to pass the MIN_ANONYMOUS_MAKERS check, or submit would
 * stop at the toast and no drawer would open.
 */
const five = ['A', 'B', 'C', 'D', 'E'];

test.each([
  ['a disclosed RFQ for one maker', withIdentity, withoutIdentity, ['A'], 'DESK', true],
  ['an anonymous RFQ', withoutIdentity, withIdentity, five, 'Anonymous', false],
])(
  '%s stays as it was submitted when makers and identity load again',
  async (_, info, later, makers, taker, disclosed) => {
    const requests: unknown[] = [];
    const answers: Record<string, unknown> = {
      [USER_INFO]: info,
      [CREATE]: (params: unknown) => {
        // Recorded before the throw, so the request can be examined although the creation fails.
        requests.push(params);
        throw { code: 13020, message: 'not_found' };
      },
    };
    const app = createTestApp(answers);
    await app.logIn();
    const load = () => act(async () => void (await app.store.dispatch(userAsyncActions.fetchBlockRfqUserInfo())));
    await load();

    const contentFor = (selected: string[]) => (
      <SheetHost>
        <BlockRFQMakersSelectMenuContent
          rfq={rfq}
          makers={selected}
          draftMakers={selected}
          areAllSelected={false}
          isDiscloseIdentity
          onDiscloseIdentityChange={() => {}}
          onDraftSaved={() => {}}
        />
      </SheetHost>
    );
    const { rerender } = render(contentFor(makers), app);
    const press = (testID: string) => act(async () => void fireEvent.click(screen.getByTestId(testID)));
    await press('submit-rfq');
    // Changed in place after the submit, so the next load brings the opposite identity state.
    answers[USER_INFO] = later;
    await load();
    rerender(contentFor([]));

    expect(screen.getByTestId('rfq-taker').textContent).toContain(taker);
    await until(() => screen.getByTestId('confirm-rfq').getAttribute('aria-disabled') !== 'true');
    await press('confirm-rfq');
    await until(() => requests.length);
    // toMatchObject also compares the array length, so a second request would fail the test.
    expect(requests).toMatchObject([{ makers, disclosed }]);
  },
);
