import { IconButton } from '../design-system/press/IconButton';
import { t } from '../i18n/translate';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { Screens, useAppNavigation } from '../navigation/routes';

const HISTORIES = {
  deposit: { screen: Screens.DepositHistory, title: 'WalletStack.DepositHistory' },
  withdraw: { screen: Screens.WithdrawalsHistory, title: 'WalletStack.WithdrawHistory' },
  transfer: { screen: Screens.TransferHistory, title: 'WalletStack.TransferHistory' },
} as const;

/** Adds a button to the header that opens the currency's history of deposits, withdrawals or transfers. */
export function useHistoryButton(kind: keyof typeof HISTORIES, currency: string): void {
  const navigation = useAppNavigation();
  useIsomorphicEffect(() => {
    const { screen, title } = HISTORIES[kind];
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="history"
          aria-label={t(title)}
          biggerHitbox
          touchHeight={48}
          onPress={() => navigation.navigate(screen, { currency })}
          testID={`${kind}.history`}
        />
      ),
    });
  }, [navigation, kind, currency]);
}
