import { memo, useEffect } from 'react';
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
import { t } from '../../i18n/translate';
import type { ToastData } from '../../store/toasts/ToastData';
import { Pressable } from '../press/Pressable';
import { Toast } from './Toast';

const LIFE_MS = 5000;
const HURRIED_LIFE_MS = 1500;
const PERSISTENT_LIFE_MS = 10_000_000;
const FADE = { duration: 200 };
const SLIDE = { duration: 250 };
/** px */
const DISMISSING_SWIPE = 50;
const SLIDE_OUT = Dimensions.get('window').width * 0.9;

interface AnimatedToastProps {
  data: ToastData;
  id: string;
  /** Others wait for its place. */
  isHurried?: boolean;
  /** Called once the card has left the screen */
  onDestroy: (id: string) => void;
}

/** A card's life: it drops in, stays a while and fades, unless it is swiped away before. */
export const AnimatedToast = memo(function AnimatedToast({ data, id, isHurried, onDestroy }: AnimatedToastProps) {
  const { persistent, ...content } = data;
  const progress = useSharedValue(0);
  const x = useSharedValue(0);

  useEffect(() => {
    progress.set(withTiming(1, FADE));
    const leave = () =>
      progress.set(
        withTiming(0, FADE, (isFinished) => {
          if (isFinished) scheduleOnRN(onDestroy, id);
        }),
      );
    const life = setTimeout(leave, persistent ? PERSISTENT_LIFE_MS : isHurried ? HURRIED_LIFE_MS : LIFE_MS);
    return () => clearTimeout(life);
  }, [progress, persistent, isHurried, onDestroy, id]);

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
        <Toast {...content} />
        {persistent && (
          // For those who can't swipe. The others leave by themselves.
          <Pressable
            role="button"
            aria-label={t('BottomSheetHeader.close')}
            onPress={() => onDestroy(id)}
            style={styles.closer}
          />
        )}
      </Animated.View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  closer: { position: 'absolute', top: 0, bottom: 4, right: 16, width: 1 },
  card: { width: '100%', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 4 },
});
