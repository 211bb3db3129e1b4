import { memo, useEffect, useState } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { announce } from '../../platform/speech/announce';
import type { ToastData } from '../../store/toasts/ToastData';
import { readToast } from './readToast';
import { Toast } from './Toast';

const LIFE_MS = 5000;
const HURRIED_LIFE_MS = 1500;
const PERSISTENT_LIFE_MS = 10_000_000;
/** A closed toast catches the second tap of a double tap, which would press a button below it. */
const CLOSED_LIFE_MS = 250;
const FADE = { duration: 200 };
const SLIDE = { duration: 250 };
/** px */
const DISMISSING_SWIPE = 50;
const SLIDE_OUT = Dimensions.get('window').width * 0.9;

interface AnimatedToastProps {
  data: ToastData;
  id: string;
  /** Others are waiting, so it leaves sooner. */
  isHurried?: boolean;
  /** Called once the toast has left the screen */
  onDestroy: (id: string) => void;
}

/** A toast that drops in, stays for a while and fades out, unless it is swiped away before. */
export const AnimatedToast = memo(function AnimatedToast({ data, id, isHurried, onDestroy }: AnimatedToastProps) {
  const { persistent, ...content } = data;
  const progress = useSharedValue(0);
  const x = useSharedValue(0);
  const [isClosed, setIsClosed] = useState(false);
  const usualLifeMs = persistent ? PERSISTENT_LIFE_MS : isHurried ? HURRIED_LIFE_MS : LIFE_MS;
  const lifeMs = isClosed ? CLOSED_LIFE_MS : usualLifeMs;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a toast that is shown again stays for its whole life again
  useEffect(() => {
    progress.set(withTiming(1, FADE));
    const leave = () =>
      progress.set(
        withTiming(0, FADE, (isFinished) => {
          if (isFinished) scheduleOnRN(onDestroy, id);
        }),
      );
    const life = setTimeout(leave, lifeMs);
    return () => clearTimeout(life);
  }, [progress, lifeMs, onDestroy, id, data]);

  // Also when it is shown again
  useEffect(() => announce(readToast(data)), [data]);

  const swipe = usePanGesture({
    onUpdate: ({ translationX }) => {
      x.set(translationX);
    },
    onDeactivate: ({ translationX, canceled }) => {
      if (canceled || Math.abs(translationX) <= DISMISSING_SWIPE) {
        x.set(withSpring(0));
        return;
      }
      x.set(
        withTiming(translationX > 0 ? SLIDE_OUT : -SLIDE_OUT, SLIDE, (isFinished) => {
          if (isFinished) scheduleOnRN(onDestroy, id);
        }),
      );
    },
  });

  const look = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [
      { translateY: interpolate(progress.get(), [0, 1], [-20, 0], Extrapolation.CLAMP) },
      { translateX: x.get() },
      { scale: interpolate(progress.get(), [0, 1], [0.7, 1], Extrapolation.CLAMP) },
    ],
  }));

  return (
    <GestureDetector gesture={swipe}>
      <Animated.View style={[styles.card, look]}>
        <Toast {...content} onClose={persistent ? () => setIsClosed(true) : undefined} />
      </Animated.View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  card: { width: '100%', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 4 },
});
