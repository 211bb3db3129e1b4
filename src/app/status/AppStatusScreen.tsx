import { Image, StyleSheet } from 'react-native';
import loginBackground from '../../assets/login-background.png';
import badConnection from '../../assets/status/bad-connection.png';
import maintenance from '../../assets/status/maintenance.png';
import redStatusBackground from '../../assets/status/red-status-background.png';
import sessionLimit from '../../assets/status/session-limit.png';
import { LoginLayout } from '../../auth/LoginLayout';
import { VStack } from '../../design-system/layout/VStack';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useServerStatus } from '../../startup/connection/ServerStatusContext';
import { AppStatusEnvSwitch } from './AppStatusEnvSwitch';

const cases = {
  noConnection: { picture: badConnection, text: 'appStatus.noConnection.description' },
  maintenance: { picture: maintenance, text: 'appStatus.maintenance.description' },
  overLimit: { picture: sessionLimit, text: 'appStatus.overLimit.subtitle' },
} as const;

/** Explains why the exchange is unavailable. */
export function AppStatusScreen() {
  const { serverStatus, requestsOverLimit } = useServerStatus();
  const isInMaintenance = serverStatus === 502 || serverStatus === 503;
  const { picture, text } = cases[requestsOverLimit ? 'overLimit' : isInMaintenance ? 'maintenance' : 'noConnection'];

  return (
    <LoginLayout
      backgroundSource={isInMaintenance ? loginBackground : redStatusBackground}
      contentContainerStyle={styles.screen}
    >
      <VStack alignItems="center" style={styles.column}>
        <VStack alignItems="center" justifyContent="center" flexGrow={1} style={styles.message}>
          <Image source={picture} style={styles.picture} />
          <Typography variant="h5" style={styles.text}>
            {t(text)}
          </Typography>
          <AppStatusEnvSwitch showTestnet={isInMaintenance || requestsOverLimit} />
        </VStack>
      </VStack>
      <VStack alignItems="center" space={1} style={styles.reconnecting}>
        <ZolvantLoader />
        <Typography variant="body3" color={theme.color.lightGray[80]}>
          {t('noConnection.reconnecting')}
        </Typography>
      </VStack>
    </LoginLayout>
  );
}

const styles = StyleSheet.create({
  screen: { height: '100%' },
  column: { flex: 1, paddingTop: 16 },
  message: { paddingHorizontal: 8 },
  picture: { width: 140, height: 140, marginBottom: 24 },
  text: { textAlign: 'center', marginBottom: 16 },
  reconnecting: { paddingBottom: 56 },
});
