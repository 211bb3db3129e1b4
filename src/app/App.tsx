/*
 * Starts the connection, the language, the fonts and the navigation code side by side, and renders
 * nothing until there is enough to draw. A latch in state then mounts the screens for good, with
 * the animated splash on top until it reports its end. The wait for the connection is limited, the
 * wait for language, fonts and navigation isn't.
 */
import { useFonts } from 'expo-font';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useConfig } from '../config/ConfigContext';
import { useEnvironment } from '../config/EnvironmentContext';
import { fontFiles } from '../design-system/theme/fontFiles';
import { AnnouncementsProvider } from '../home/AnnouncementsProvider';
import { OnboardingProvider } from '../home/OnboardingProvider';
import { useInitLanguage } from '../i18n/useInitLanguage';
import { useInterval } from '../live/useInterval';
import { useInitApiConnection } from '../startup/connection/useInitApiConnection';
import { AnimatedSplashScreen } from './AnimatedSplashScreen';
import { AppCover } from './AppCover';
import { useFollowSignOut } from './lock/useFollowSignOut';
import { useLazyComponent } from './useLazyComponent';

const LONGEST_WAIT_MS = 7000;

const loadNavigation = async () => (await import('./navigation/NavigationContainer')).NavigationContainer;

/** Connects, and shows the screens as soon as it's clear who the user is, or that the connection is down. */
export function App() {
  const { zolvantClient, env } = useConfig();
  const { isTestnet, environment } = useEnvironment();
  const { initialized, connected, connectZolvant } = useInitApiConnection({
    config: {
      zolvantClient,
      isTest: isTestnet,
      testApiHost: env.testApiHost,
      asiaApiHost: env.asiaApiHost,
      environment,
    },
  });
  useFollowSignOut();
  // Runs again if `connectZolvant` changes its identity, so a new function means a new attempt to
  // connect.
  useEffect(() => {
    void connectZolvant();
  }, [connectZolvant]);

  // Loaded while the app connects
  const Navigation = useLazyComponent(loadNavigation);
  const hasLanguage = useInitLanguage();
  const [hasFonts, fontError] = useFonts(fontFiles);
  // If the fonts fail to load, the phone's own will do
  const canDraw = Navigation && hasLanguage && (hasFonts || fontError);

  const [isTimedOut, setIsTimedOut] = useState(false);
  const [isReady, setIsReady] = useState(false);
  const [isSplashShown, setIsSplashShown] = useState(true);
  // The delay becomes null once initialized, as the limit has no purpose after that.
  useInterval(() => setIsTimedOut(true), initialized ? null : LONGEST_WAIT_MS);

  // Set while rendering, so React renders again at once instead of after an effect; the check of
  // `isReady` prevents a loop. It is never set back, so a later loss of `initialized` can't
  // unmount the screens. If everything to draw is there after 2 s but the connection never comes,
  // the screens show after about 7 s. If the fonts take 9 s, so does the wait, even though the
  // time ran out earlier.
  if (!isReady && canDraw && (initialized || isTimedOut)) setIsReady(true);
  // The phone's launch screen stays up meanwhile, because the splash that hides it isn't mounted
  // yet.
  if (!isReady || !Navigation) return null;

  // The splash comes last in the view to lie above the screens, which mount and lay out beneath
  // it. It is outside `AppCover`, so the cover can't hide it.
  return (
    <View style={styles.screen} onLayout={blackenBackground}>
      <AppCover>
        <AnnouncementsProvider zolvantClientConnected={connected}>
          <OnboardingProvider>
            <Navigation />
          </OnboardingProvider>
        </AnnouncementsProvider>
      </AppCover>
      <StatusBar barStyle="light-content" />
      {isSplashShown && <AnimatedSplashScreen onAnimationEnd={() => setIsSplashShown(false)} />}
    </View>
  );
}

/** Visible behind the app while the phone rotates or opens its keyboard. */
function blackenBackground() {
  // Only a matter of looks, so a failure is ignored.
  setBackgroundColorAsync('#000000').catch(() => {});
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
