import { act, renderHook } from '@testing-library/react';
import { parseScope } from '../../api-client/connection/scopes';
import type { AccountSummaryRecord, WalletTypeRecord } from '../../api-client/types/account';
import { feeDiscountsSelector, feesForCurrencySelector } from '../../store/selectors/feeSelectors';
import { account, summary } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useAllowedWalletActionsForCurrency } from './useAllowedWalletActions';

const ACCOUNT = 'private/get_account_summaries';
const FULL = 'trade:read_write wallet:read_write';
const WALLET = { wallet: true };

type Account = { type?: string; fields?: Partial<AccountSummaryRecord> };

async function open({ type = 'main', fields }: Account, scope: string, walletType: WalletTypeRecord) {
  const app = createTestApp({ [ACCOUNT]: account(5, { type, summaries: [summary('BTC', fields)] }) });
  await act(() => app.store.dispatch(userAsyncActions.fetchAccountSummary()));
  app.store.dispatch(userActions.getScope(parseScope(scope)));
  app.store.dispatch(userActions.setWalletType(walletType));
  return app;
}

test.each<[what: string, Account, scope: string, WalletTypeRecord, currency: string, actions: string]>([
  ['a main account', {}, FULL, WALLET, '', 'Buy Trade Transfer Deposit Rewards Withdraw'],
  [
    'a subaccount',
    { type: 'subaccount' },
    FULL,
    { ...WALLET, custody: true },
    '',
    'Buy Trade Transfer Deposit Rewards',
  ],
  ['an unknown kind of wallet', {}, FULL, {}, '', 'Trade Transfer'],
  ['a read-only login', {}, 'wallet:read', WALLET, '', 'Transfer Deposit Rewards Withdraw'],
  ['a login without wallet access', {}, 'trade:read_write', WALLET, '', 'Trade'],
  ['a currency without rewards', {}, FULL, WALLET, 'USYC', 'Trade Transfer Deposit Withdraw'],
  ['a currency without deposits', {}, FULL, WALLET, 'ETHW', 'Trade Transfer Withdraw'],
  ['a currency without a blockchain', {}, FULL, WALLET, 'USD', 'Trade Transfer'],
  ['custody', { fields: { implied: true } }, FULL, { custody: true }, '', 'Custody Trade Transfer ImpliedEquity'],
])('%s gets its wallet actions', async (_, account, scope, walletType, currency, actions) => {
  const app = await open(account, scope, walletType);
  const { result } = renderHook(() => useAllowedWalletActionsForCurrency(currency), app);
  expect(result.current.join(' ')).toBe(actions);
});

test('fee discounts are a list, though the exchange sends an object', async () => {
  const fees = { btc_usd: { option: 0.1, future: 0.2 } };
  const { store } = await open({ fields: { fees } }, '', {});
  expect(feesForCurrencySelector(store.getState(), 'BTC')).toEqual(fees);
  expect(feesForCurrencySelector(store.getState(), '')).toBeNull();
  expect(feeDiscountsSelector(store.getState())).toEqual({
    BTC: [
      { index_name: 'btc_usd', kind: 'option', value: 0.1 },
      { index_name: 'btc_usd', kind: 'future', value: 0.2 },
    ],
  });
});
