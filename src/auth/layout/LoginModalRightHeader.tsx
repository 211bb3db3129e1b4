/*
 * Shows the right-hand end of the login header: a close button, optionally a switch between
 * mainnet and testnet, and a badge while testnet is the network in use. That network is the
 * route's virtualIsTest if it is set, otherwise the app's environment. The switch drops the
 * route's value, changes the environment if that is still needed, and then pauses.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { TestnetBadge } from '../../design-system/header/TestnetBadge';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useReportUnstored } from '../../session/useReportUnstored';
import { CloseLoginButton } from './CloseLoginButton';

/**
 * How long the switch stays disabled after a press.
 */
const SWITCH_PAUSE_MS = 5000;

export function LoginModalRightHeader({ withEnvSwitch }: { withEnvSwitch?: boolean }) {
  const environment = useEnvironment();
  const { virtualIsTest } = useAppRoute<'LoginModal'>().params ?? {};
  // With ?? a virtualIsTest of false still counts, so the route can show mainnet while the app is
  // on testnet.
  const isTestnet = virtualIsTest ?? environment.isTestnet;
  return (
    <View>
      <HStack space={2} justifyContent="flex-end">
        {withEnvSwitch && (
          <>
            <EnvSwitch isTestnet={isTestnet} />
            <View style={styles.divider} />
          </>
        )}
        <CloseLoginButton />
      </HStack>
      {isTestnet && (
        <HStack style={styles.badge}>
          <TestnetBadge />
        </HStack>
      )}
    </View>
  );
}

function EnvSwitch({ isTestnet }: { isTestnet: boolean }) {
  const navigation = useAppNavigation();
  const environment = useEnvironment();
  const reportUnstored = useReportUnstored();
  const [isPausing, setIsPausing] = useState(false);

  useEffect(() => {
    // The timer runs only during a pause. The cleanup also clears it on unmount, so that it cannot
    // fire for a switch that is gone.
    if (!isPausing) return;
    const timer = setTimeout(() => setIsPausing(false), SWITCH_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPausing]);

  const change = () => {
    // From now on this is a login to the app's own network, which may already be the chosen one
    navigation.setParams({ expiredEmail: undefined, virtualIsTest: undefined });
    // Compares the app's network with the one shown. If the route shows testnet while the app is
    // on mainnet, dropping the route's value already leads to mainnet and nothing needs storing.
    // If both are testnet, the app itself changes to mainnet.
    if (environment.isTestnet === isTestnet) reportUnstored(environment.setTestnet(!isTestnet));
    setIsPausing(true);
  };

  const color = isPausing ? theme.color.darkGray[20] : theme.color.primary[200];
  return (
    <Button xsmall variant="primaryTinted" isDisabled={isPausing} onPress={change} testID="login-env-switch">
      <Icon name="globe" size={16} color={color} style={styles.globe} />
      <Typography variant="body3SemiBold" color={color}>
        {t(isTestnet ? 'LoginModal.switchToMainnet' : 'LoginModal.switchToTestnet')}
      </Typography>
    </Button>
  );
}

const styles = StyleSheet.create({
  divider: { width: 1.5, height: 20, backgroundColor: theme.color.darkGray[10] },
  globe: { marginRight: 6 },
  // Below the header, on top of the screen
  badge: { position: 'absolute', top: 40, right: 0 },
});
