import { useMemo } from 'react';
import { isWalletActionOffered } from '../../model/currencies/currencySettings';
import { WalletAction } from '../../model/currencies/WalletAction';
import { useAppSelector } from '../../store/hooks';
import { accountSummariesSelector, accountTypeSelector } from '../../store/selectors/userSelectors';
import { useWalletPermissions } from './useWalletPermissions';

const { Buy, Custody, Trade, Transfer, Deposit, Rewards, Withdraw, ImpliedEquity, ExternalEquity } = WalletAction;

const useHasImpliedEquity = (): boolean =>
  useAppSelector((state) => Object.values(accountSummariesSelector(state)).some(({ implied }) => implied));

/** Whether the account's equity includes funds held by third parties. */
const useHasExternalEquity = (): boolean =>
  useAppSelector((state) =>
    Object.values(accountSummariesSelector(state)).some(({ external_equity_details }) => external_equity_details),
  );

/** The wallet actions that this login may use. */
export function useAllowedWalletActions(): WalletAction[] {
  const { walletRead, walletWrite, walletType, tradeWrite } = useWalletPermissions();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const hasImpliedEquity = useHasImpliedEquity();
  const hasExternalEquity = useHasExternalEquity();

  return useMemo(() => {
    const { wallet, custody } = walletType;
    const conditions: [WalletAction, unknown][] = [
      [Buy, wallet && walletWrite],
      [Custody, custody && walletWrite && isMain],
      [Trade, tradeWrite],
      [Transfer, walletRead],
      [Deposit, wallet && walletRead],
      [Rewards, wallet && walletRead],
      [Withdraw, wallet && walletRead && isMain],
      [ImpliedEquity, hasImpliedEquity],
      [ExternalEquity, hasExternalEquity && isMain],
    ];
    return conditions.filter(([, isAllowed]) => isAllowed).map(([action]) => action);
  }, [walletRead, walletWrite, walletType, tradeWrite, isMain, hasImpliedEquity, hasExternalEquity]);
}

/** The same for one currency; an empty string stands for any. */
export function useAllowedWalletActionsForCurrency(currency: string): WalletAction[] {
  const actions = useAllowedWalletActions();
  return useMemo(() => actions.filter((action) => isWalletActionOffered(currency, action)), [actions, currency]);
}
