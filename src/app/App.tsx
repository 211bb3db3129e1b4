import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConfig } from '../config/ConfigContext';
import { useEnvironment } from '../config/EnvironmentContext';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { useInitApiConnection } from '../startup/connection/useInitApiConnection';
import { useIndexPrice } from '../startup/live/useIndexPrice';

export function App() {
  const { zolvantClient, env } = useConfig();
  const { isTestnet, environment } = useEnvironment();
  const { connected, connectZolvant } = useInitApiConnection({
    config: {
      zolvantClient,
      isTest: isTestnet,
      testApiHost: env.testApiHost,
      asiaApiHost: env.asiaApiHost,
      environment,
    },
  });
  useEffect(() => {
    void connectZolvant();
  }, [connectZolvant]);
  const price = useIndexPrice({ currency: 'BTC' });

  return (
    <View style={styles.screen}>
      <Typography testID="connection-state">{connected ? 'connected' : 'connecting'}</Typography>
      <Typography testID="index-price" variant="h1">
        {price ? price.toLocaleString('en-US', { minimumFractionDigits: 2 }) : '-'}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.color.darkGray[100] },
});
