/*
 * Shows a centred column with the BTC index price, the state of the connection and, below them,
 * either the username with a button to log out or the welcome block. The username in the store
 * decides between the two. Logging out only sends the request and changes no state here, so the
 * welcome block appears once the store no longer has a name. The screen also runs the hooks that
 * load the user's data, whoever is shown.
 */
import { StyleSheet } from 'react-native';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button } from '../../design-system/buttons/Button';
import { Column } from '../../design-system/layout/Column';
import { Icon } from '../../design-system/press/Icon';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIndexPrice } from '../../live/useIndexPrice';
import { usePortfolio } from '../../session/usePortfolio';
import { useUserData } from '../../session/useUserData';
import { useAnalyticsProfileIdentifier } from '../../startup/analytics/useAnalyticsProfileIdentifier';
import { usePushNotifications } from '../../startup/push/usePushNotifications';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { WelcomeToZolvant } from '../WelcomeToZolvant';

export function HomeScreen() {
  // This screen stays mounted as long as the app runs, so the user's data live here for all others
  const { isLoaded: hasOrders } = useUserData();
  const { isLoaded: hasBalances } = usePortfolio();
  // Gets true only after both the orders and the balances have loaded.
  usePushNotifications(hasOrders && hasBalances);
  useAnalyticsProfileIdentifier();

  const isConnected = useAppSelector(isConnectedSelector);
  const price = useIndexPrice({ currency: 'BTC' });
  const username = useAppSelector(usernameSelector);
  const client = useZolvantClient();
  // isLoggingOut disables the button while the request runs, so a second press can't send another
  // one. A failed request is caught and logged, so it doesn't count as an error of the callback,
  // and the username stays on the screen until the store changes.
  const [logOut, isLoggingOut] = useSafeAsyncCallback(async () => {
    // without an answer, the next connection shows whether the session is still there
    await client.logout().catch((error) => console.info(`Logout: ${describeError(error)}`));
  });

  // The price has at least two decimals and, by the default of toLocaleString, at most three:
  // 64250.5 reads 64,250.50 and 64250.1234 reads 64,250.123. A dash stands in until there is a
  // price.
  return (
    <Screen>
      <Column space={1} alignItems="center" justifyContent="center" style={styles.content}>
        <Icon name="btc" size={48} />
        <Typography testID="index-price" variant="h1">
          {price ? price.toLocaleString('en-US', { minimumFractionDigits: 2 }) : '-'}
        </Typography>
        <Typography testID="connection-state" color={theme.color.lightGray[80]}>
          {isConnected ? 'connected' : 'connecting'}
        </Typography>
        {username ? (
          <>
            <Typography variant="h6" style={styles.account}>
              {username}
            </Typography>
            <Button variant="secondary" isDisabled={isLoggingOut} onPress={() => void logOut()}>
              {t('accountScreen.logOut')}
            </Button>
          </>
        ) : (
          <WelcomeToZolvant />
        )}
      </Column>
    </Screen>
  );
}

/**
 * With flex 1 the column fills the screen, which gives its centred content the height to be
 * centred in.
 */
const styles = StyleSheet.create({
  account: { marginTop: theme.space(4) },
  content: { flex: 1, paddingHorizontal: 0 },
});
