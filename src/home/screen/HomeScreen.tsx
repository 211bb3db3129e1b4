/*
 * Lays out the home page: a scroll view with the account, popular instruments, news and footer,
 * surrounded by a floating header, banners, alerts and the tour. Scrolling is handled in shared
 * values: the scroll handler compares the offset with the edge of the account's value, starts the
 * header's fade and sets a flag, which FloatingHeader turns into state for touches. The banners
 * write another shared value, which sizes the spacer at the page's end. Focus, user data and
 * linked brokers are read in small components, so that their updates don't re-render the page.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, type ComponentRef, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useHideAssets } from '../../accounts/useHideAssets';
import { usePortfolio } from '../../accounts/usePortfolio';
import { useEnvironment } from '../../config/EnvironmentContext';
import { HeaderFade } from '../../design-system/header/HeaderFade';
import { TestnetBadge } from '../../design-system/header/TestnetBadge';
import { HStack } from '../../design-system/layout/HStack';
import { Staggered } from '../../design-system/layout/Staggered';
import { VStack } from '../../design-system/layout/VStack';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { Screen } from '../../design-system/screen/Screen';
import { COLUMN_WIDTH, HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { PausedWhileCovered } from '../../live/PausedWhileCovered';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLinkedBrokers } from '../../session/useLinkedBrokers';
import { useUserData } from '../../session/useUserData';
import { usePushNotifications } from '../../startup/push/usePushNotifications';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { useAnalyticsProfileIdentifier } from '../../tracking/useAnalyticsProfileIdentifier';
import { FirstLegalPage } from '../../verification/FirstLegalPage';
import { VerificationAlerts } from '../../verification/VerificationAlerts';
import { VerificationKycRefreshAlert } from '../../verification/VerificationKycRefreshAlert';
import { VerificationReclassifiedAlert } from '../../verification/VerificationReclassifiedAlert';
import { AuthenticatedContent } from '../account-block/AuthenticatedContent';
import { DepositMissingInfoAlert } from '../alerts/DepositMissingInfoAlert';
import { HomeActionBanners } from '../banners/HomeActionBanners';
import { HomeFooter } from '../footer/HomeFooter';
import { ImportantAlerts } from '../ImportantAlerts';
import { News } from '../news/News';
import { PendingInvitation } from '../PendingInvitation';
import { HomePopularInstrumentList } from '../popular/HomePopularInstrumentList';
import { useScrollTopOnBottomTabsTap } from '../useScrollTopOnBottomTabsTap';
import { AnnouncementsHeaderButton } from './AnnouncementsHeaderButton';
import { AnonymousContent } from './AnonymousContent';
import { HomeHeader } from './HomeHeader';
import { HomeHeaderLeft } from './HomeHeaderLeft';

/** How many px below the account's value the floating header appears */
const HEADER_DISTANCE = 10;
/**
 * Used in both directions. For these 300 ms the scroll handler makes no new decision.
 */
const FADE = { duration: 300, easing: Easing.inOut(Easing.ease) };

/** The home screen: the user's account, popular instruments, news and trading volumes. */
export function HomeScreen() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { isTestnet } = useEnvironment();
  const { isAssetsHidden, hideAssets } = useHideAssets();
  const { top, bottom } = useSafeAreaInsets();

  const page = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  // Written on each scroll event and read by HeaderFade.
  const scrollY = useSharedValue(0);
  // Shared values instead of state, which would re-render the whole page
  const accountEdge = useSharedValue(0);
  // Set by the banners and read by the spacer's style, so a banner that comes or goes changes a
  // height without a render here.
  const isBannerDisplayed = useSharedValue(false);
  // 0 is hidden and 1 is fully shown. A value in between means that a fade is running, which the
  // scroll handler uses as a lock.
  const headerProgress = useSharedValue(0);
  // Changes when a fade starts, not when it ends, so the header takes touches while it is still
  // appearing and gives them up as soon as it begins to vanish.
  const isHeaderShown = useSharedValue(false);
  // The worklet captures isLoggedIn as a plain value, so it must be among the dependencies, or the
  // handler would go on using the old one after a login. The shared values are read through their
  // references and needn't be listed.
  const onScroll = useAnimatedScrollHandler(
    ({ contentOffset: { y } }) => {
      scrollY.value = y;
      // For an account edge of 120 the header is wanted from just above 130 px. Visitors have no
      // such edge, so for them it is wanted from just above 10 px.
      const isWanted = y > (isLoggedIn ? accountEdge.value : 0) + HEADER_DISTANCE;
      // During the fade, leave the decision to the next event
      if (headerProgress.value !== (isWanted ? 0 : 1)) return;
      // Reached only when the header rests at the opposite end, so further events in the same
      // direction don't restart the fade.
      headerProgress.value = withTiming(isWanted ? 1 : 0, FADE);
      isHeaderShown.value = isWanted;
    },
    [isLoggedIn],
  );

  // useCallback hands the hook the same function on each render. The ref is read at the time of
  // the tap and may be empty then, hence the optional call.
  useScrollTopOnBottomTabsTap(
    useCallback(() => {
      page.current?.scrollTo({ y: 0, animated: true });
    }, []),
  );

  // The banners stand outside the scroll view, so the page itself has to leave room at its end.
  // With a bottom inset of 34 the spacer is theme.space(20) + 34 while a banner is shown.
  const withBanner = theme.space(20) + bottom;
  // Without a banner there is only a small gap, and none at all on devices without a bottom inset.
  const withoutBanner = bottom > 0 ? theme.space(5) : 0;
  const endStyle = useAnimatedStyle(() => ({ height: isBannerDisplayed.value ? withBanner : withoutBanner }));

  // The fade and the floating header are siblings of the scroll view and stay in place, while the
  // page's own header is part of the content and scrolls away. The setters of the shared values
  // are passed down directly, so a reported height or banner doesn't cause a render of this
  // screen.
  return (
    <Screen>
      <View style={[styles.fade, { height: top + HEADER_HEIGHT }]}>
        <HeaderFade scrollY={scrollY} />
      </View>
      <FloatingHeader progress={headerProgress} isShown={isHeaderShown} showBalance={isLoggedIn && !isAssetsHidden} />
      <Animated.ScrollView
        ref={page}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical={false}
        removeClippedSubviews
        refreshControl={<PullToRefresh />}
        contentContainerStyle={styles.column}
        testID="home-page"
      >
        <HStack justifyContent="space-between" style={[styles.header, { marginTop: top }]}>
          <HomeHeaderLeft />
          <HStack space={1}>
            {isTestnet && <TestnetBadge />}
            <AnnouncementsHeaderButton />
          </HStack>
        </HStack>
        {isLoggedIn && (
          <>
            <ImportantAlerts style={styles.alerts} />
            <VerificationAlerts style={styles.alerts} />
          </>
        )}
        <View style={styles.account}>
          {isLoggedIn ? (
            <Account
              isAssetsHidden={isAssetsHidden}
              hideAssets={hideAssets}
              handleAccountBlockHeight={accountEdge.set}
            />
          ) : (
            <AnonymousContent />
          )}
        </View>
        <VStack space={3}>
          <Staggered size="part">
            <PausedWhileCovered>
              <HomePopularInstrumentList />
            </PausedWhileCovered>
          </Staggered>
          <Staggered size="part">
            <News />
          </Staggered>
          <Staggered size="part">
            <HomeFooter />
          </Staggered>
          <Animated.View style={endStyle} />
        </VStack>
      </Animated.ScrollView>
      <HomeActionBanners setIsBannerDisplayed={isBannerDisplayed.set} />
      <VerificationKycRefreshAlert />
      <VerificationReclassifiedAlert />
      <DepositMissingInfoAlert />
      <Invitation />
      <FirstLegalPage>
        <Tour />
      </FirstLegalPage>
      <UserData />
    </Screen>
  );
}

/**
 * The shared values arrive as references that stay the same while their contents change, so a fade
 * doesn't change these props.
 */
interface FloatingHeaderProps {
  progress: SharedValue<number>;
  isShown: SharedValue<boolean>;
  showBalance: boolean;
}

/** Has its own state, so that scrolling doesn't re-render the page. */
function FloatingHeader({ progress, isShown, showBalance }: FloatingHeaderProps) {
  // Starts as false, like isHeaderShown, so the two agree before the first scroll event.
  const [isInteractive, setIsInteractive] = useState(false);
  useAnimatedReaction(
    () => isShown.value,
    (isNow, before) => {
      // The reaction runs on the UI thread, so the state setter has to be scheduled on the React
      // Native thread. On the first run there is no earlier value; it counts as false, which
      // matches the initial state and avoids a needless update. After that only a real change gets
      // through.
      if (isNow !== (before ?? false)) scheduleOnRN(setIsInteractive, isNow);
    },
  );
  // The opacity follows the progress without renders. Only the switch of touches goes through
  // state.
  const glassAppearStyle = useAnimatedStyle(() => ({ opacity: progress.value }));
  return <HomeHeader glassAppearStyle={glassAppearStyle} showBalance={showBalance} isInteractive={isInteractive} />;
}

/** Loads the user's data for all screens, as the home screen stays mounted as long as the app runs. */
function UserData() {
  const { isLoaded: hasOrders } = useUserData();
  const { isLoaded: hasBalances } = usePortfolio();
  // Gets true only when both loads are done: with the orders there and the balances still missing,
  // it is false.
  usePushNotifications(hasOrders && hasBalances);
  useAnalyticsProfileIdentifier();
  // Renders nothing, so new orders or balances cost no more than a run of these hooks.
  return null;
}

/**
 * The tour starts when this component mounts, which makes it a child of FirstLegalPage instead of
 * an effect of the whole screen.
 */
function Tour() {
  const { startOnboardingProcess } = useOnboarding();
  useIsomorphicEffect(() => startOnboardingProcess(OnboardingProcessId.HOME_PROCESS), [startOnboardingProcess]);
  return null;
}

/** Reads the focus itself: if the whole screen re-rendered, switching tabs would be slower. */
const Account = (props: Omit<ComponentProps<typeof AuthenticatedContent>, 'isFocused'>) => (
  <AuthenticatedContent {...props} isFocused={useIsFocused()} />
);

/**
 * Reads the brokers here, so that a change to them re-renders the invitation and not the page.
 */
function Invitation() {
  const { linkedBrokers, editBroker } = useLinkedBrokers();
  return <PendingInvitation linkedBrokers={linkedBrokers} editBroker={editBroker} />;
}

/**
 * The fade lies above the page but below the floating header, whose zIndex is 1000, and lets
 * touches through. The column fills narrow screens and is capped and centred on wide ones.
 */
const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 500, pointerEvents: 'none' },
  column: { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' },
  header: { minHeight: HEADER_HEIGHT, paddingHorizontal: 16 },
  alerts: { paddingHorizontal: 12, paddingBottom: 8 },
  account: { zIndex: 1, backgroundColor: theme.color.darkGray[200] },
});
