import { useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { SavedLogin } from '../../api-client/storage/sessionTypes';
import { useEnvironment } from '../../config/EnvironmentContext';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { usePresentedSheet } from '../../design-system/sheet/presentedSheet';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { t } from '../../i18n/translate';
import { Modals, Stacks, useAppNavigation } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { forgetLogin } from './forgetLogin';
import { SwitchAccountListItem } from './SwitchAccountListItem';
import { useSwitchLogin } from './useSwitchLogin';

interface SwitchAccountListProps {
  data: SavedLogin[];
  /** Empty if nobody is logged in */
  currentSessionName: string;
  /** Reads the saved logins again */
  getSessionData: () => void;
  onModalClose: () => void;
  isSelectLogin: boolean;
}

/** The logins saved on the device, with a button to add another one. */
export function SwitchAccountList({
  data,
  currentSessionName,
  getSessionData,
  onModalClose,
  isSelectLogin,
}: SwitchAccountListProps) {
  const navigation = useAppNavigation();
  const { height } = useWindowDimensions();
  const { isTestnet } = useEnvironment();
  const analytics = useAnalytics();
  const { showToast } = useToast();
  const { isOnboardingActive, startOnboardingProcess } = useOnboarding();

  // Closing the sheet cancels the switch, as soon as the sheet starts to move
  const { isLeaving } = usePresentedSheet();
  const isCancelled = useRef(false);
  useLayoutEffect(() => {
    isCancelled.current = isLeaving;
    return () => {
      isCancelled.current = true;
    };
  }, [isLeaving]);

  const switchLogin = useSwitchLogin(() => isCancelled.current);
  const [select, isLoggingIn] = useSafeAsyncCallback(async ({ name, email, isTest }: SavedLogin) => {
    analytics.trackEvent('is_switching_login');
    const outcome = await switchLogin(name);
    // Keeps the loader until the app has restarted
    if (outcome === 'reloading') await new Promise(() => {});
    if (isCancelled.current) return;
    if (outcome === 'failed') {
      showToast({ variant: 'error', bottomText: t('commonScreen.error.notCarriedOut') });
      return;
    }
    onModalClose();
    const virtualIsTest = isTest === isTestnet ? undefined : isTest;
    navigation.navigate(Stacks.Login, { screen: Modals.Login, params: { expiredEmail: email, virtualIsTest } });
  });

  useEffect(() => {
    if (data.length > 1) startOnboardingProcess(OnboardingProcessId.SWITCH_LOGIN_PROCESS);
  }, [data, startOnboardingProcess]);

  if (isLoggingIn) {
    return (
      <VStack alignItems="center" justifyContent="center" space={1} style={styles.loading}>
        <ZolvantLoader />
        <Typography variant="body3">{t('SwitchAccountList.loggingIn')}</Typography>
      </VStack>
    );
  }

  const logins = [...data].sort(
    (a, b) => Number(b.name === currentSessionName) - Number(a.name === currentSessionName),
  );
  return (
    <ScrollView style={{ maxHeight: height / 2 }} bounces={false} showsVerticalScrollIndicator={false}>
      {logins.map((login, index) => (
        <SwitchAccountListItem
          key={login.name}
          sessionData={login}
          isActiveSession={!isSelectLogin && login.name === currentSessionName}
          showOnboarding={isOnboardingActive && index === 1}
          onSelectSession={() => void select(login)}
          onRemoveSession={() => {
            forgetLogin(login.name);
            getSessionData();
          }}
        />
      ))}
      <SwitchAccountListItem
        isLast
        onAddAccount={() => {
          onModalClose();
          navigation.navigate(Stacks.Login);
        }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ loading: { height: 150 } });
