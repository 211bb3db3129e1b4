import { useMemo } from 'react';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useWalletWriteAccess } from '../useWalletWriteAccess';

/** Opens the screens of the wallet actions. Logins with read-only access get the histories instead. */
export function useWalletRoutes() {
  const navigation = useAppNavigation();
  const canWrite = useWalletWriteAccess();
  return useMemo(
    () => ({
      deposit: (currency: string) => navigation.navigate(Screens.Deposit, { currency }),
      withdraw: (currency: string) =>
        navigation.navigate(canWrite ? Screens.Withdraw : Screens.WithdrawalsHistory, { currency }),
      transfer: (currency: string) =>
        navigation.navigate(canWrite ? Screens.Transfer : Screens.TransferHistory, { currency }),
    }),
    [navigation, canWrite],
  );
}
