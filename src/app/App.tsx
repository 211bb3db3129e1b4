import { useFonts } from 'expo-font';
import { StatusBar } from 'expo-status-bar';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConfig } from '../config/ConfigContext';
import { useEnvironment } from '../config/EnvironmentContext';
import { fontFiles } from '../design-system/theme/fontFiles';
import { useInitApiConnection } from '../startup/connection/useInitApiConnection';
import { useInterval } from '../startup/useInterval';
import { AnimatedSplashScreen } from './AnimatedSplashScreen';
import { NavigationContainer } from './navigation/NavigationContainer';

const LONGEST_WAIT_MS = 7000;

/** Connects at once and shows the screens as soon as it's clear who the user is, or that the line is down. */
export function App() {
  const { zolvantClient, env } = useConfig();
  const { isTestnet, environment } = useEnvironment();
  const { initialized, connectZolvant } = useInitApiConnection({
    config: {
      zolvantClient,
      isTest: isTestnet,
      testApiHost: env.testApiHost,
      asiaApiHost: env.asiaApiHost,
      environment,
    },
  });
  const [hasFonts, fontError] = useFonts(fontFiles);
  const [isTimedOut, setIsTimedOut] = useState(false);
  const [isReady, setIsReady] = useState(false);
  const [isSplashShown, setIsSplashShown] = useState(true);

  useEffect(() => {
    void connectZolvant();
  }, [connectZolvant]);

  useInterval(() => setIsTimedOut(true), initialized ? null : LONGEST_WAIT_MS);

  // The phone's own letters are better than no app
  if (!isReady && (hasFonts || fontError) && (initialized || isTimedOut)) setIsReady(true);
  if (!isReady) return null;

  return (
    <View style={styles.screen} onLayout={blackenBackground}>
      <NavigationContainer />
      <StatusBar style="light" />
      {isSplashShown && <AnimatedSplashScreen onAnimationEnd={() => setIsSplashShown(false)} />}
    </View>
  );
}

/** What shows behind the app while the phone turns or opens its keyboard. */
function blackenBackground() {
  setBackgroundColorAsync('#000000').catch(() => {});
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
