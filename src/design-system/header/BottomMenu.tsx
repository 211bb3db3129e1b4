import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import tabBarBackground from '../../assets/tab-bar-background.jpg';
import { Column } from '../layout/Column';
import { PictureBackground } from '../layout/PictureBackground';
import { theme } from '../theme/theme';

export interface BottomMenuHandle {
  /** Moves the bar to this distance from the bottom edge, in px. */
  setBottomInset: (bottomInset: number) => void;
}

interface BottomMenuProps {
  ref?: Ref<BottomMenuHandle>;
  children?: ReactNode;
  withBackgroundImage?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Initial distance from the bottom edge, in px */
  bottomInset?: number;
}

const easing = Easing.bezier(0.25, 0.1, 0.25, 1);

/** An action bar at the bottom edge that can move out of the way, e.g. for the keyboard. */
export function BottomMenu({ ref, children, withBackgroundImage, style, bottomInset = -8 }: BottomMenuProps) {
  const target = useSharedValue(bottomInset);
  const duration = bottomInset === 0 ? 50 : 300;
  const offset = useAnimatedStyle(() => ({ bottom: withTiming(target.get(), { duration, easing }) }));
  useImperativeHandle(ref, () => ({ setBottomInset: (next) => target.set(next) }), [target]);

  return (
    <Animated.View style={[styles.bar, style, offset]}>
      <PictureBackground
        source={withBackgroundImage ? tabBarBackground : undefined}
        style={withBackgroundImage && styles.withPicture}
      >
        <Column justifyContent="space-between">{children}</Column>
      </PictureBackground>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    width: '100%',
    zIndex: 999,
    backgroundColor: theme.color.darkGray[200],
    boxShadow: '0 -7px 7px rgba(0, 0, 0, 0.3)',
  },
  withPicture: { height: 56, justifyContent: 'center' },
});
