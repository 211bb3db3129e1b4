import { StyleSheet, View } from 'react-native';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useAnalyticsProfileIdentifier } from '../../startup/analytics/useAnalyticsProfileIdentifier';
import { useIndexPrice } from '../../startup/live/useIndexPrice';
import { usePushNotifications } from '../../startup/push/usePushNotifications';
import { usePortfolio } from '../../startup/user-data/usePortfolio';
import { useUserData } from '../../startup/user-data/useUserData';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';

export function HomeScreen() {
  // This screen stays mounted as long as the app runs, so the user's data live here for all others
  const { isLoaded: hasOrders } = useUserData();
  const { isLoaded: hasBalances } = usePortfolio();
  usePushNotifications(hasOrders && hasBalances);
  useAnalyticsProfileIdentifier();

  const isConnected = useAppSelector(isConnectedSelector);
  const price = useIndexPrice({ currency: 'BTC' });

  return (
    <View style={styles.screen}>
      <Icon name="btc" size={48} />
      <Typography testID="index-price" variant="h1">
        {price ? price.toLocaleString('en-US', { minimumFractionDigits: 2 }) : '-'}
      </Typography>
      <Typography testID="connection-state" color={theme.color.lightGray[80]}>
        {isConnected ? 'connected' : 'connecting'}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color.darkGray[200],
  },
});
