import { type PropsWithChildren, useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import badConnection from '../assets/status/bad-connection.png';
import redStatusBackground from '../assets/status/red-status-background.png';
import { useConfig } from '../config/ConfigContext';
import { DoubleTapShield } from '../design-system/sheet/DoubleTapShield';
import { ZolvantLoader } from '../design-system/status/ZolvantLoader';
import { globalStyles } from '../design-system/theme/globalStyles';
import { theme } from '../design-system/theme/theme';
import { AppCoveredContext } from '../live/AppCoveredContext';
import { useBackButton } from '../platform/back-button/useBackButton';
import { CoverableView } from '../platform/modal/CoverableView';
import { dismissKeyboard } from '../platform/modal/dismissKeyboard';
import { loadPicture } from '../platform/pictures/loadPicture';
import { ConnectionTroubleContext } from '../session/ConnectionTroubleContext';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useLocalAuth } from './lock/useLocalAuth';
import { FIRST_SCREEN_MS, lazyScreen } from './navigation/lazyScreen';
import { useConnectionTrouble } from './status/useConnectionTrouble';

const AppStatusScreen = lazyScreen(async () => (await import('./status/AppStatusScreen')).AppStatusScreen);
const EnterPin = lazyScreen(async () => (await import('./lock/EnterPin')).EnterPin);

/** Preloads the screens of the cover, since a browser can't fetch them once the connection is lost. */
function preloadScreens(): void {
  for (const screen of [AppStatusScreen, EnterPin]) screen.preload().catch(() => {});
  for (const picture of [badConnection, redStatusBackground]) void loadPicture(picture);
}

/**
 * Covers the whole app, including sheets and guided tours, while the exchange is unavailable or the app is locked. It
 * isn't a route, because screens stop their work when they lose the focus. This way, whatever the user was doing is
 * still there afterwards.
 */
export function AppCover({ children }: PropsWithChildren) {
  const { forceNativeVersionUpdate } = useConfig();
  const trouble = useConnectionTrouble();
  const { isAppStatusShown } = trouble;
  const { isLocked, isPinScreenShown } = useLocalAuthState();
  useLocalAuth(isAppStatusShown);
  // A forced update takes the place of all screens, and shows nothing of the user's
  const isCovered = !forceNativeVersionUpdate && (isAppStatusShown || isLocked || isPinScreenShown);

  useEffect(() => {
    const timer = setTimeout(preloadScreens, FIRST_SCREEN_MS);
    return () => clearTimeout(timer);
  }, []);

  useBackButton(isCovered ? 1 : 0, stayHere);
  useLayoutEffect(() => {
    if (isCovered) dismissKeyboard();
  }, [isCovered]);

  return (
    <ConnectionTroubleContext value={trouble}>
      <CoverableView isCovered={isCovered} style={globalStyles.flex}>
        <AppCoveredContext value={isCovered}>{children}</AppCoveredContext>
      </CoverableView>
      {isCovered ? (
        <View style={styles.cover} testID="app-cover">
          {isAppStatusShown ? <AppStatusScreen /> : isPinScreenShown ? <EnterPin /> : <Locked />}
        </View>
      ) : (
        <DoubleTapShield />
      )}
    </ConnectionTroubleContext>
  );
}

const stayHere = () => {};

/** Shown during the biometric prompt, and until it is clear what to ask for. */
const Locked = () => (
  <View style={styles.locked}>
    <ZolvantLoader />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: theme.color.darkGray[200] },
  locked: { flex: 1, paddingTop: 60, alignItems: 'center', justifyContent: 'center' },
});
