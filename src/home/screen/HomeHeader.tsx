/*
 * Renders a bar that floats over the page, with the logo or the balance on the left and the
 * announcements button on the right. It knows nothing of scrolling: the parent fades it through an
 * animated style and says separately whether it takes touches. Both are needed, because a view
 * with an opacity of 0 can still catch presses.
 */
import { type ComponentProps, type ComponentRef, memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlassContainer } from '../../design-system/header/GlassContainer';
import { useColumnMargin } from '../../design-system/layout/useColumnMargin';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { ReachableView } from '../../platform/touch/ReachableView';
import { AnnouncementsHeaderButton } from './AnnouncementsHeaderButton';
import { HomeHeaderLeft } from './HomeHeaderLeft';

type HomeHeaderProps = {
  /** Animates the header's opacity */
  glassAppearStyle: ComponentProps<typeof Animated.View>['style'];
  showBalance: boolean;
  /** While this is false, touches go to the page below */
  isInteractive: boolean;
};

/** The floating header, shown once the page's own header has scrolled out of view. */
export const HomeHeader = memo(function HomeHeader({ glassAppearStyle, showBalance, isInteractive }: HomeHeaderProps) {
  const { top } = useSafeAreaInsets();
  const margin = useColumnMargin();
  // The tour finds the header through this ref. The view is marked as not collapsable below, since
  // Android may otherwise flatten a view that only does layout, and the ref would have no native
  // view behind it.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.HOME_HEADER, view });

  // The outer view never takes touches itself but lets its children do so. The row inside switches
  // between taking them and passing them on, so while the header is hidden the page below stays
  // usable.
  return (
    <View ref={view} collapsable={false} style={[styles.header, { top, left: margin, right: margin }]}>
      <ReachableView
        isReachable={isInteractive}
        style={[styles.row, { pointerEvents: isInteractive ? 'auto' : 'none' }]}
      >
        <Animated.View style={[styles.row, glassAppearStyle]}>
          <GlassContainer style={styles.glass}>
            <HomeHeaderLeft showBalance={showBalance} isInteractive={isInteractive} />
            <AnnouncementsHeaderButton />
          </GlassContainer>
        </Animated.View>
      </ReachableView>
    </View>
  );
});

/**
 * The zIndex must stay above the 500 of the fade in HomeScreen, or the fade would cover the
 * header.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 1000, paddingHorizontal: 12, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', flex: 1 },
  glass: { justifyContent: 'space-between' },
});
