import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import {
  userTradeRightsSelector,
  userWalletRightsSelector,
  walletTypeSelector,
} from '../../store/selectors/userSelectors';

/** The login's rights and the kind of wallet. */
export function useWalletPermissions() {
  const { read: walletRead, write: walletWrite } = useAppSelector(userWalletRightsSelector);
  const { write: tradeWrite } = useAppSelector(userTradeRightsSelector);
  const walletType = useAppSelector(walletTypeSelector);
  return useMemo(
    () => ({ walletRead, walletWrite, walletType, tradeWrite }),
    [walletRead, walletWrite, walletType, tradeWrite],
  );
}
