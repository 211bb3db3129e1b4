import { type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { cancelPress } from '../touch/cancelPress';

/** px below the top where the disc rests, clear of a floating header. A pull has to get this far. */
const REST = 64;

const isAtTop = (target: unknown, control: unknown) => {
  for (let element = target; element instanceof Element && element !== control; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
};

/** Browsers have no such control. The scroll view renders itself as its child. */
export function RefreshControl({
  refreshing,
  onRefresh,
  colors,
  progressBackgroundColor,
  progressViewOffset = 0,
  enabled = true,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) {
  const startY = useRef<number>(undefined);
  const pull = useSharedValue(0);

  useEffect(() => {
    pull.value = withTiming(refreshing ? REST : 0);
  }, [pull, refreshing]);

  const begin = (target: unknown, control: unknown, y = 0) => {
    startY.current = enabled && !refreshing && isAtTop(target, control) ? y : undefined;
  };
  const move = (y = 0) => {
    // The disc moves at half the speed, which feels like resistance
    if (startY.current !== undefined) pull.value = Math.min(Math.max((y - startY.current) / 2, 0), 1.5 * REST);
  };
  const end = () => {
    if (startY.current === undefined) return;
    startY.current = undefined;
    const isFarEnough = pull.value >= REST;
    pull.value = withTiming(0);
    if (isFarEnough) onRefresh?.();
  };
  const cancel = () => {
    startY.current = undefined;
    if (!refreshing) pull.value = withTiming(0);
  };

  const pulled = useAnimatedStyle(() => ({
    opacity: Math.min(pull.value / REST, 1),
    transform: [{ translateY: pull.value }],
  }));

  return (
    <View
      style={style}
      onTouchStart={({ target, currentTarget, nativeEvent }) =>
        begin(target, currentTarget, nativeEvent.touches[0]?.pageY)
      }
      onTouchMove={({ nativeEvent }) => move(nativeEvent.touches[0]?.pageY)}
      onTouchEnd={end}
      onTouchCancel={cancel}
      onPointerDown={({ target, currentTarget, nativeEvent }) => {
        if (nativeEvent.pointerType === 'mouse') begin(target, currentTarget, nativeEvent.pageY);
      }}
      onPointerMove={({ nativeEvent: { pointerType, pageY } }) => {
        if (pointerType !== 'mouse') return;
        const wasPulled = pull.value > 0;
        move(pageY);
        if (startY.current !== undefined && !wasPulled && pull.value > 0) cancelPress();
      }}
      onPointerUp={({ nativeEvent }) => {
        if (nativeEvent.pointerType === 'mouse') end();
      }}
      onPointerLeave={({ nativeEvent }) => {
        if (nativeEvent.pointerType === 'mouse') cancel();
      }}
    >
      {children}
      <Animated.View
        aria-hidden={!refreshing}
        style={[styles.disc, { top: progressViewOffset, backgroundColor: progressBackgroundColor }, pulled]}
      >
        <ActivityIndicator aria-label="Loading" animating={refreshing} hidesWhenStopped={false} color={colors?.[0]} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
