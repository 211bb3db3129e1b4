/*
 * Lays out a page with a header and a scrolling body, both of which depend on whether the user is
 * logged in. The login state comes from the store, so a login or logout swaps the parts without
 * any navigation. Logged in, the header gains the user card and a raised look, and the body opens
 * with the wallet and alerts; otherwise an anonymous header takes their place. The changed key
 * remounts the whole scrolling body, so state held in it, such as an open sheet of the menu, is
 * dropped too.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { theme } from '../../design-system/theme/theme';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { AnonymousHeader } from '../../home/AnonymousHeader';
import { ImportantAlerts } from '../../home/ImportantAlerts';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { VerificationAlerts } from '../../verification/VerificationAlerts';
import { VerificationBanner } from '../../verification/VerificationBanner';
import { AccountMenu } from './AccountMenu';
import { MenuScreenHeader } from './MenuScreenHeader';
import { UserCard } from './UserCard';
import { WalletWidget } from './WalletWidget';

/** The menu tab: the user, the wallet, alerts, and all screens without a tab of their own. */
export function AccountScreen() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { top } = useSafeAreaInsets();
  const { startOnboardingProcess } = useOnboarding();
  // Keep the dependency list: it ties the start of the tour to the identity of the function, so
  // that a plain rerender, such as one after a login, doesn't ask for the process again.
  useIsomorphicEffect(() => startOnboardingProcess(OnboardingProcessId.MENU_PROCESS), [startOnboardingProcess]);

  return (
    <Screen
      header={
        <View style={[styles.header, isLoggedIn && styles.raised, { paddingTop: top }]}>
          <Column>
            <MenuScreenHeader />
            {isLoggedIn && <UserCard />}
          </Column>
        </View>
      }
    >
      {/* Scrolls back to the top after a login or logout */}
      <ScrollView key={String(isLoggedIn)} withoutTopInset withoutBottomInset testID="account-page">
        <Column space={2} style={styles.page}>
          {isLoggedIn ? (
            <>
              <WalletWidget />
              <ImportantAlerts />
              <VerificationAlerts />
              <VerificationBanner containerStyle={styles.banner} />
            </>
          ) : (
            <AnonymousHeader />
          )}
          <AccountMenu />
        </Column>
      </ScrollView>
    </Screen>
  );
}

/**
 * The header takes its top padding from the safe area at render time, as the inset differs between
 * devices. Its zIndex lets the shadow and the rounded corners show over the content below.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  raised: {
    backgroundColor: theme.color.darkGray[100],
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    ...theme.shadows.medium,
  },
  // The column already has margins
  banner: { marginHorizontal: 0 },
  // Room for the tab bar, which floats above the content
  page: { paddingTop: 16, paddingBottom: 96 },
});
