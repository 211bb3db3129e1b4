import { useFocusEffect } from '@react-navigation/native';
import { Children, cloneElement, isValidElement, type ReactNode, useCallback, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { GestureDetector, GestureStateManager, State } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { t } from '../../i18n/translate';
import { ReachableView } from '../../platform/touch/ReachableView';
import { useSidewaysPan } from '../../platform/touch/useSidewaysPan';
import { AfterInteractions } from '../layout/AfterInteractions';
import { usePrevious } from '../layout/usePrevious';
import { Pressable } from '../press/Pressable';

const GESTURE_CONFIG = {
  /** px */
  MIN_HORIZONTAL_MOVEMENT: 3,
  /** Share of the actions' width */
  SWIPE_THRESHOLD: 0.2,
  /** px, while the actions are not rendered yet */
  SWIPE_AHEAD: 20,
  /** px per second */
  VELOCITY_THRESHOLD: 200,
};

const SPRING_CONFIG = { stiffness: 1000, damping: 500, mass: 3, overshootClamping: true };

interface SwipeableProps {
  /** With `childrenSwipedStyle`, these must be views, and their own style is replaced */
  children: ReactNode;
  /** The actions beyond the right edge, rendered once the screen is open. Without them the row can't be swiped. */
  swipeChildren?: ReactNode;
  /** px from the left edge of the row to the actions. By default they follow the row. */
  width?: number;
  /** Background and left corners while the row is closed */
  childrenBaseStyles?: StyleProp<ViewStyle>;
  /** Background and left corners while the row is open */
  childrenSwipedStyle?: StyleProp<ViewStyle>;
  /** True opens the row; changing it from true to false closes it */
  swipeToLastChild?: boolean;
}

/**
 * A row that can be swiped left to show its actions. In a `LegendList` it needs a `key`: a recycled row would stay
 * open.
 */
export function Swipeable({
  children,
  swipeChildren,
  width,
  childrenBaseStyles,
  childrenSwipedStyle,
  swipeToLastChild,
}: SwipeableProps) {
  const windowWidth = useWindowDimensions().width;
  const [isOpen, setIsOpen] = useState(false);
  const hasActions = Boolean(swipeChildren);
  const actionsWidth = useSharedValue(0);
  // Same as `isOpen`, for the UI thread, which can't wait for a render
  const opens = useSharedValue(false);
  const offset = useSharedValue(0);
  const start = useSharedValue({ x: 0, y: 0, offset: 0 });

  const settle = useCallback(
    (isOpening: boolean, velocity = 0) => {
      'worklet';
      opens.value = isOpening;
      scheduleOnRN(setIsOpen, isOpening);
      offset.value = withSpring(isOpening ? -actionsWidth.value : 0, { ...SPRING_CONFIG, velocity });
    },
    [offset, actionsWidth, opens],
  );

  const wasShown = usePrevious(swipeToLastChild);
  useFocusEffect(
    useCallback(() => {
      if (swipeToLastChild === false && wasShown) {
        settle(false);
        return;
      }
      if (swipeToLastChild) settle(true);
      if (!hasActions) {
        opens.value = false;
        offset.value = 0;
        setIsOpen(false);
      }
    }, [swipeToLastChild, wasShown, hasActions, settle, offset, opens]),
  );

  const pan = useSidewaysPan(
    useMemo(
      () => ({
        manualActivation: true,
        onTouchesDown: ({ changedTouches: [touch] }) => {
          'worklet';
          if (touch) start.value = { x: touch.absoluteX, y: touch.absoluteY, offset: offset.value };
        },
        onTouchesMove: ({ handlerTag, state, changedTouches: [touch] }) => {
          'worklet';
          if (state === State.ACTIVE) return;
          if (!hasActions || !touch) {
            GestureStateManager.fail(handlerTag);
            return;
          }
          const dx = Math.abs(touch.absoluteX - start.value.x);
          const dy = Math.abs(touch.absoluteY - start.value.y);
          if (dx > GESTURE_CONFIG.MIN_HORIZONTAL_MOVEMENT && dx > dy) GestureStateManager.activate(handlerTag);
          else if (dy > GESTURE_CONFIG.MIN_HORIZONTAL_MOVEMENT) GestureStateManager.fail(handlerTag);
        },
        onUpdate: ({ absoluteX }) => {
          'worklet';
          const dragged = start.value.offset + absoluteX - start.value.x;
          offset.value = Math.min(Math.max(dragged, -actionsWidth.value), 0);
        },
        onDeactivate: ({ absoluteX, velocityX }) => {
          'worklet';
          const isFarEnough = actionsWidth.value
            ? -offset.value > GESTURE_CONFIG.SWIPE_THRESHOLD * actionsWidth.value
            : start.value.x - absoluteX > GESTURE_CONFIG.SWIPE_AHEAD;
          settle(isFarEnough && velocityX <= GESTURE_CONFIG.VELOCITY_THRESHOLD, velocityX);
        },
      }),
      [hasActions, settle, actionsWidth, offset, start],
    ),
  );

  // Not in state, as a list lays out many rows at once and none of them has to render again for it
  const takeActionsWidth = (layoutWidth: number) => {
    'worklet';
    actionsWidth.value = layoutWidth;
    // A quick swipe can end before the actions are rendered
    if (opens.value) offset.value = withSpring(-layoutWidth, SPRING_CONFIG);
  };

  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  const look = lookOf(isOpen ? childrenSwipedStyle : childrenBaseStyles);
  const hasOpenLook = Object.keys(StyleSheet.flatten(childrenSwipedStyle) ?? {}).length > 0;

  return (
    <View>
      <GestureDetector gesture={pan}>
        <Animated.View style={sliding}>
          {hasOpenLook
            ? Children.map(children, (child) =>
                isValidElement<{ style: StyleProp<ViewStyle> }>(child) ? cloneElement(child, { style: look }) : child,
              )
            : children}
          {hasActions && (
            <AfterInteractions>
              <Pressable
                role="button"
                aria-label={t('Swipeable.actions')}
                aria-expanded={isOpen}
                onPress={() => settle(!isOpen)}
                style={styles.opener}
              />
              <ReachableView
                isReachable={isOpen}
                style={[styles.actions, { left: width || '100%', width: windowWidth }]}
              >
                <View onLayout={({ nativeEvent }) => scheduleOnUI(takeActionsWidth, nativeEvent.layout.width)}>
                  {swipeChildren}
                </View>
              </ReachableView>
            </AfterInteractions>
          )}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

function lookOf(style: StyleProp<ViewStyle>) {
  const {
    backgroundColor = 'transparent',
    borderTopLeftRadius = 0,
    borderBottomLeftRadius = 0,
  } = StyleSheet.flatten(style) ?? {};
  return { backgroundColor, borderTopLeftRadius, borderBottomLeftRadius };
}

const styles = StyleSheet.create({
  // Opens the row for users who can't swipe
  opener: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 1 },
  // As wide as the window, so that the actions can take the width they need
  actions: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', pointerEvents: 'box-none' },
});
