import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button } from '../../design-system/buttons/Button';
import { Column } from '../../design-system/layout/Column';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { AnonymousHeader } from '../../home/AnonymousHeader';
import { ImportantAlerts } from '../../home/ImportantAlerts';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';

/** The way to the wallet, and out of the account. */
export function AccountScreen() {
  const username = useAppSelector(usernameSelector);
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const [logOut, isLoggingOut] = useSafeAsyncCallback(async () => {
    // without an answer, the next connection shows whether the session is still there
    await client.logout().catch((error) => console.info(`Logout: ${describeError(error)}`));
  });

  return (
    <Screen startsBelowHeader>
      <Column space={2}>
        {username ? (
          <>
            <ImportantAlerts />
            <Typography variant="h6">{username}</Typography>
            <Button onPress={() => navigation.navigate(Screens.Wallet)} testID="go-to-wallet">
              {t('DepositMissingInfoAlert.goToWallet')}
            </Button>
            <Button variant="secondary" isDisabled={isLoggingOut} onPress={() => void logOut()} testID="log-out">
              {t('accountScreen.logOut')}
            </Button>
          </>
        ) : (
          <AnonymousHeader />
        )}
      </Column>
    </Screen>
  );
}
