import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { useEnvironment } from '../../config/EnvironmentContext';
import { ENVIRONMENTS } from '../../config/environments';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useReportUnstored } from '../../session/useReportUnstored';
import { LatencyIndicator } from './LatencyIndicator';
import { useLatency } from './useLatency';

/**
 * Lets the user switch to another region or network while the exchange is unavailable, and reconnects when it answers
 * again.
 */
export function AppStatusEnvSwitch({ showTestnet }: { showTestnet: boolean }) {
  const { isTestnet, setTestnet, region, setRegion } = useEnvironment();
  const client = useZolvantClient();
  const reportUnstored = useReportUnstored();
  const { europe, asia } = useLatency();
  const isAsia = region === ENVIRONMENTS.ASIA;

  // Only once for each outage: while the exchange answers but refuses to connect, the pauses between attempts grow
  const isAnswering = (isAsia ? asia : europe) !== null;
  useEffect(() => {
    if (isAnswering) client.wakeUp();
  }, [isAnswering, client]);

  // The screen stays until the reload, and a second press must not switch back
  const chosen = useRef<() => boolean>(undefined);
  const switchTo = (choose: () => boolean) => {
    chosen.current ??= choose;
    if (!reportUnstored(chosen.current())) {
      chosen.current = undefined;
      return;
    }
    // The session is only valid on its own server
    mobileSessionsManager.selectSession();
    void reloadApp();
  };

  if (showTestnet) {
    return (
      <SwitchButton
        label={isTestnet ? 'LoginModal.mainnetSwitch' : 'LoginModal.testnetSwitch'}
        onPress={() => switchTo(() => setTestnet(!isTestnet, true))}
      />
    );
  }
  return (
    <>
      <Typography color={theme.color.lightGray[100]} style={styles.info}>
        {t(isAsia ? 'appStatus.latency.asiaInfo' : 'appStatus.latency.globalInfo')}
      </Typography>
      <SwitchButton
        label={isAsia ? 'LoginModal.globalSwitch' : 'LoginModal.asiaSwitch'}
        onPress={() => switchTo(() => setRegion(isAsia ? ENVIRONMENTS.GLOBAL : ENVIRONMENTS.ASIA, true))}
      />
      <Reading server="appStatus.latency.global" latency={europe} />
      <Reading server="appStatus.latency.asia" latency={asia} />
    </>
  );
}

function SwitchButton({ label, onPress }: { label: MessageId; onPress: () => void }) {
  return (
    <HStack justifyContent="center" style={styles.buttonRow}>
      <DelayedButton small variant="secondary" onPress={onPress} style={styles.button}>
        {t(label)}
      </DelayedButton>
    </HStack>
  );
}

function Reading({ server, latency }: { server: MessageId; latency: number | null }) {
  return (
    <HStack space={1} justifyContent="center">
      <Typography>{t(server)}</Typography>
      <LatencyIndicator latency={latency} />
      <Typography>{latency ? `${latency}ms` : t('appStatus.latency.noConnection')}</Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({
  info: { textAlign: 'center' },
  buttonRow: { width: '100%', marginVertical: 16 },
  button: { maxWidth: 200 },
});
