/*
 * Turns one scanned code into a login. QRCodeScanner reports the camera permission and each code
 * to LoginByQR, which splits the text into a key and a secret, unlocks the app, connects, logs in
 * and enters the app, in that order. The permission and the validity of the last code decide what
 * covers the camera image: a panel leading to the settings, a panel offering another try, or the
 * viewfinder with its instructions. After a failure, further codes are ignored until the user
 * presses the button that calls tryAgain.
 */
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { ScanEvent } from '../../platform/camera/Camera.types';
import { openAppSettings } from '../../platform/links/openAppSettings';
import { LoginByQRInstructions } from './LoginByQRInstructions';
import { QRCodeScanner } from './QRCodeScanner';
import { useLogin } from './useLogin';
import { useLoginTarget } from './useLoginTarget';
import { useUnlockByLogin } from './useUnlockByLogin';
import { Viewfinder } from './Viewfinder';

/** Logs in with an API key that the exchange's web site shows as a QR code. */
export function LoginByQR() {
  const { client, connect, setIsLoggingIn, enterApp, domain } = useLoginTarget();
  const { loginByApiKey } = useLogin(client);
  const unlock = useUnlockByLogin();
  // Undefined until the scanner reports a status. None of the three branches below matches then,
  // so neither the denial panel nor the viewfinder flashes up before the answer.
  const [hasPermission, setHasPermission] = useState<boolean>();
  const [isScanned, setIsScanned] = useState(false);
  const [isValid, setIsValid] = useState(true);
  // The camera may report the same code again before the next render
  const isHandling = useRef(false);

  // Must keep its identity between renders: the scanner's effect depends on it and would query the
  // permission again for each new function.
  const handlePermission = useCallback((status: string) => setHasPermission(status === 'granted'), []);

  const handleCodeScanned = async ({ data }: ScanEvent) => {
    if (isHandling.current) return;
    isHandling.current = true;
    setIsScanned(true);
    // "abc:xyz" gives the key "abc" and the secret "xyz". "abc" or "abc:" leaves the secret
    // undefined or empty, so the code is turned down without contacting the exchange.
    const [accessKey, accessSecret] = data.split(':');
    if (!accessKey || !accessSecret) {
      setIsValid(false);
      return;
    }
    setIsLoggingIn(true);
    // Returns the function that takes the unlocking back, which the catch block calls if any of
    // the three steps below fails.
    const lockAgain = unlock();
    try {
      await connect();
      await loginByApiKey({ accessKey, accessSecret });
      await enterApp();
    } catch {
      console.info('The key of the scanned code did not log in');
      lockAgain();
      setIsValid(false);
      setIsLoggingIn(false);
    }
  };

  const tryAgain = () => {
    // The ref has to be cleared together with the state, or handleCodeScanned would return at its
    // first line for every later code.
    isHandling.current = false;
    setIsScanned(false);
    setIsValid(true);
  };

  return (
    <Screen>
      <QRCodeScanner
        hasPermission={hasPermission}
        isScanned={isScanned}
        handleCodeScanned={(event) => void handleCodeScanned(event)}
        handlePermission={handlePermission}
      />
      {hasPermission === false && (
        <Panel
          icon="cameraOff"
          title={t('loginStack.loginByQR.cameraAccessDenied')}
          text={t('loginStack.loginByQR.enablePermissionCamera')}
        >
          <Button variant="secondary" testID="loginByQR.openSettings" onPress={() => void openAppSettings()}>
            {t('loginStack.loginByQR.button.openSettings')}
          </Button>
        </Panel>
      )}
      {hasPermission && !isValid && (
        <Panel
          icon="scanNotFound"
          title={t('loginStack.loginByQR.invalidQRCode')}
          text={t('loginStack.loginByQR.scanValidQRCode')}
        >
          <Button testID="loginByQR.tryAgain" onPress={tryAgain}>
            {t('loginStack.loginByQR.button.tryAgain')}
          </Button>
        </Panel>
      )}
      {hasPermission && isValid && (
        <Viewfinder>
          <LoginByQRInstructions domain={domain} />
        </Viewfinder>
      )}
    </Screen>
  );
}

type PanelProps = { icon: IconName; title: string; text: string; children: ReactNode };

/** Shown instead of the camera image. */
const Panel = ({ icon, title, text, children }: PanelProps) => (
  <VStack space={2} alignItems="center" justifyContent="center" style={styles.panel}>
    <Icon name={icon} size={60} color={theme.color.darkGray[10]} />
    <Typography variant="h6" style={styles.text}>
      {title}
    </Typography>
    <Typography variant="body2" style={styles.text}>
      {text}
    </Typography>
    {children}
  </VStack>
);

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, paddingHorizontal: 24, backgroundColor: theme.color.darkGray[80] },
  text: { textAlign: 'center' },
});
