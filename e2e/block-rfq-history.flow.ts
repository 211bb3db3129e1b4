import type { BlockRfqRequest } from '../src/api-client/types/blockRfq.ts';
import { expect, test } from './flow.ts';
import { readList, scrollList } from './readList.ts';

const METHOD = 'private/get_block_rfqs';
/** Has no RFQs of its own. */
const ACCOUNT = 'srp_user';

test('past RFQs load back to the oldest, each once, even if the currency changes while a page is loading', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.addBlockRfqHistory({ account: ACCOUNT, count: 25 });
  await app.start({ as: ACCOUNT });
  await app.goTo('Blocks');
  await app.find('BlocksScreen').getByText('History', { exact: true }).click();
  const cards = app.find('rfq-history').getByTestId(/^past-rfq-/);
  await expect(cards.first()).toBeInViewport();
  const pages = () => app.sent(METHOD).filter(({ params }) => (params as { count: number }).count === 10).length;

  exchange.control.addFault({ method: METHOD, isHeld: true, once: true });
  const before = pages();
  await expect
    .poll(async () => {
      await scrollList(page, 2000);
      return pages();
    })
    .toBeGreaterThan(before);
  const choose = async (currency: string) => {
    await app.press('rfq-history-currency');
    await page.getByRole('dialog').getByText(currency, { exact: true }).first().click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await choose('ETH');
  await expect(cards.first()).toContainText('ETH-');
  exchange.control.clearFaults({ method: METHOD });
  const ofEther = await readList(cards, 12);
  await choose('All coins');
  const all = await readList(cards, 25);
  expect(all).toEqual(expect.arrayContaining(ofEther));

  // A butterfly, whose second leg has twice the amount
  await scrollList(page, -100_000);
  await cards
    .filter({ hasText: /Call Butterfly.*Total Premium/s })
    .first()
    .click();
  await expect(app.find('rfq-history-drawer')).toContainText('Call Butterfly');
  const legs = await app.find('quoted-leg').allInnerTexts();
  await app.press('reissue-rfq');
  await app.press('rfq-continue');
  await app.press('submit-rfq');
  await app.press('confirm-rfq');
  await expect.poll(() => app.sent('private/create_block_rfq').length).toBe(1);
  const [{ legs: sent, makers } = { legs: [] }] = app
    .sent('private/create_block_rfq')
    .map(({ params }) => params as BlockRfqRequest);
  expect(sent.map(({ instrument_name }) => instrument_name)).toEqual(legs.map((text) => text.split('\n')[0]));
  expect(sent.map(({ direction, amount }) => `${direction} ${amount}`)).toEqual(['buy 300', 'sell 600', 'buy 300']);
  expect(makers).toHaveLength(5);
});
