import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { theme } from '../design-system/theme/theme';

const DURATION_MS = 10_000;
const HEIGHT = 5;

type Props = {
  /** px */
  width: number;
  onEnd: () => void;
};

/** Counts down the time for which the value above it is shown. */
export function TimedProgressBar({ width, onEnd }: Props) {
  const share = useSharedValue(1);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    share.value = withTiming(0, { duration: DURATION_MS, easing: Easing.linear });
    // A timer, as the animation ends at once when the user has turned on reduced motion
    const timer = setTimeout(() => end(), DURATION_MS);
    return () => clearTimeout(timer);
  }, [share]);
  const barStyle = useAnimatedStyle(() => ({ width: `${share.value * 100}%` }));
  return (
    <View style={[styles.track, { width }]}>
      <Animated.View style={[styles.bar, barStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden', backgroundColor: theme.color.lightGray[0] },
  bar: { height: HEIGHT, backgroundColor: theme.color.primary[100] },
});
