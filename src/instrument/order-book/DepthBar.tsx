import { StyleSheet } from 'react-native';
import Animated, { type CSSTransitionProperties, Easing, linear } from 'react-native-reanimated';

const ease = Easing.inOut(Easing.poly(10));
const STEPS = 20;

/** How much is on offer up to a row's price, as the percentage of the row that is filled from its right edge on. */
export function DepthBar({ width, color }: { width: number; color: string }) {
  return (
    <Animated.View style={[styles.bar, moving, { backgroundColor: color, transform: [{ scaleX: width / 100 }] }]} />
  );
}

// A transition costs the app's own thread nothing while it runs
const moving: CSSTransitionProperties = {
  transitionProperty: 'transform',
  transitionDuration: 500,
  transitionTimingFunction: linear(...Array.from({ length: STEPS + 1 }, (_, step) => ease(step / STEPS))),
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    opacity: 0.1,
    transformOrigin: 'right',
    pointerEvents: 'none',
  },
});
