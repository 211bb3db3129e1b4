import { Children, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ClippingView } from '../../platform/touch/ClippingView';
import { ReachableView } from '../../platform/touch/ReachableView';
import { useSidewaysPan } from '../../platform/touch/useSidewaysPan';
import { Delayed } from '../layout/Delayed';
import { Staggered } from '../layout/Staggered';
import { IsPageInView } from './IsPageInView';

interface PagerProps {
  /** The pages from left to right, each as wide as the pager */
  children: ReactNode;
  /** The visible page. A change slides to the new one. */
  page: number;
  /** Called when the user has swiped to another page */
  onPageChange: (page: number) => void;
  /** Scroll position, updated on the UI thread: 0.5 is halfway between the first and the second page */
  position: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
}

/** px per second. A swipe as fast as this turns the page, however short it was. */
const FLICK = 300;

/** Share of a page that a slower swipe has to reveal. Less than half, as the page lags behind the finger. */
const ENOUGH = 1 / 3;

/** ms between the pages that are rendered ahead, starting when the pager shows */
const RENDER_AHEAD_INTERVAL = 700;

const SLIDE = { duration: 250, easing: Easing.out(Easing.cubic) };

export function Pager({ children, page, onPageChange, position, style }: PagerProps) {
  const pages = Children.toArray(children);
  const lastPage = pages.length - 1;
  const [width, setWidth] = useState(useWindowDimensions().width);
  const start = useSharedValue(0);
  const [wasSwiped, setWasSwiped] = useState(false);

  const lastCount = useRef(pages.length);
  useLayoutEffect(() => {
    // No animation when a page was added or removed, as the visible one only gets another index
    position.value = lastCount.current === pages.length ? withTiming(page, SLIDE) : page;
    lastCount.current = pages.length;
  }, [position, page, pages.length]);

  const pan = useSidewaysPan({
    activeOffsetX: [-10, 10],
    failOffsetY: [-10, 10],
    onActivate: () => {
      'worklet';
      start.value = position.value;
      scheduleOnRN(setWasSwiped, true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      position.value = Math.min(Math.max(start.value - translationX / width, 0), lastPage);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      const isFlick = Math.abs(velocityX) >= FLICK;
      const isForward = isFlick ? velocityX < 0 : position.value > start.value;
      const spare = isFlick ? 0 : ENOUGH;
      const target = isForward ? Math.ceil(position.value - spare) : Math.floor(position.value + spare);
      position.value = withTiming(target, SLIDE, (isFinished) => {
        if (isFinished) scheduleOnRN(onPageChange, target);
      });
    },
  });

  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: -position.value * width }] }));

  return (
    <ClippingView style={[styles.window, style]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <GestureDetector gesture={pan}>
        <Animated.View {...{ dataSet: { pager: '' } }} style={[styles.pages, { width: pages.length * width }, moving]}>
          {Children.map(pages, (child, index) => (
            <ReachableView isReachable={index === page} style={{ width }}>
              <IsPageInView value={index === page}>
                <Delayed isWanted={index === page || wasSwiped} delayMs={(index + 1) * RENDER_AHEAD_INTERVAL}>
                  <Staggered>{child}</Staggered>
                </Delayed>
              </IsPageInView>
            </ReachableView>
          ))}
        </Animated.View>
      </GestureDetector>
    </ClippingView>
  );
}

const styles = StyleSheet.create({
  window: { flexGrow: 1, flexShrink: 1 },
  pages: { flexGrow: 1, flexShrink: 1, flexDirection: 'row' },
});
