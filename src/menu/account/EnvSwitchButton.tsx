/*
 * Offers a button that flips the current environment and is disabled for a while after a switch.
 * The press hands the result of the change to the reporting hook, whose answer decides whether the
 * pause begins. The label names the network to go to, not the current one: on the test network it
 * reads as the mainnet entry.
 */
import { StyleSheet } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useReportUnstored } from '../../session/useReportUnstored';
import { useSwitchPause } from '../useSwitchPause';

const { primary, darkGray } = theme.color;

/** Switches between the test network and the production network. */
export function EnvSwitchButton() {
  const { isTestnet, setTestnet } = useEnvironment();
  const reportUnstored = useReportUnstored();
  const [isPaused, pause] = useSwitchPause();
  const color = isPaused ? darkGray[20] : primary[200];
  return (
    <Button
      variant="secondary"
      xsmall
      isDisabled={isPaused}
      touchHeight={44}
      onPress={() => {
        // The pause starts only on a truthy answer; otherwise the button stays enabled and the
        // user can press again.
        if (reportUnstored(setTestnet(!isTestnet))) pause();
      }}
      style={!isPaused && styles.button}
      testID="switch-network"
    >
      <HStack space={0.5}>
        <Icon name="redirect" size={14} color={color} />
        <Typography variant="body4SemiBold" color={color}>
          {t(isTestnet ? 'EnvSwitchButton.mainnet' : 'EnvSwitchButton.testnet')}
        </Typography>
      </HStack>
    </Button>
  );
}

/**
 * The suffix is the alpha channel in hex: 1a is 26, and 26 / 255 is about 10% opacity. This needs
 * a theme colour in the six-digit #rrggbb form.
 */
const styles = StyleSheet.create({ button: { backgroundColor: `${primary[200]}1a` } });
