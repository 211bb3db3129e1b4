/*
 * Draws the logo and the brand picture over the app and counts down as they load. When both are
 * through, the phone's launch screen is hidden and a chain of animations starts, each step begun
 * by the end of the one before. The chain lives in shared values that the animated styles read, so
 * its frames need no React render. Its last step calls `onAnimationEnd`, where the parent can
 * unmount the component.
 */
import { useRef } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import brand from '../../assets/bootsplash/brand.png';
import logo from '../../assets/bootsplash/logo.png';
import { hideLaunchScreen } from '../platform/launch-screen/launchScreen';

type AnimatedSplashScreenProps = { onAnimationEnd?: () => void };

/** Looks like the phone's launch screen, replaces it, and then fades out to show the app. */
export function AnimatedSplashScreen({ onAnimationEnd }: AnimatedSplashScreenProps) {
  const containerOpacity = useSharedValue(1);
  const logoOffset = useSharedValue(0);
  const brandOpacity = useSharedValue(1);
  // A ref, since counting must not cause a render.
  const picturesToLoad = useRef(2);

  const leave = () => {
    const { height } = Dimensions.get('window');
    brandOpacity.set(withTiming(0, { duration: 150 }));
    // The logo rises by 50 in 380 ms, drops in 280 ms, then everything fades in 200 ms: 860 ms in
    // all. The brand picture is gone after the first 150 ms.
    logoOffset.set(
      withTiming(-50, { duration: 380, easing: Easing.out(Easing.cubic) }, () => {
        logoOffset.set(
          withTiming(height, { duration: 280, easing: Easing.in(Easing.cubic) }, (hasFallen) => {
            // An interrupted animation also calls back, but with false, and must not start the
            // fade.
            if (!hasFallen) return;
            containerOpacity.set(
              withTiming(0, { duration: 200 }, (hasFaded) => {
                // Animation callbacks run on the UI thread, while `onAnimationEnd` sets React
                // state and so has to run on the JavaScript thread.
                if (hasFaded && onAnimationEnd) scheduleOnRN(onAnimationEnd);
              }),
            );
          }),
        );
      }),
    );
  };

  const onPictureLoaded = () => {
    // `onLoadEnd` also fires after a failed load, so a broken picture can't hold up the app. Calls
    // beyond the second take the counter below 0 and are ignored.
    if (--picturesToLoad.current !== 0) return;
    hideLaunchScreen();
    leave();
  };

  const containerStyle = useAnimatedStyle(() => ({ opacity: containerOpacity.get() }));
  const logoStyle = useAnimatedStyle(() => ({ transform: [{ translateY: logoOffset.get() }] }));
  const brandStyle = useAnimatedStyle(() => ({ opacity: brandOpacity.get() }));

  return (
    <Animated.View testID="splash" style={[StyleSheet.absoluteFill, styles.container, containerStyle]}>
      <Animated.Image source={logo} onLoadEnd={onPictureLoaded} style={[styles.logo, logoStyle]} />
      <Animated.Image source={brand} onLoadEnd={onPictureLoaded} style={[styles.brand, brandStyle]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0a0b0d' },
  logo: { width: 70, height: 76 },
  brand: { position: 'absolute', bottom: 87, width: 70, height: 26 },
});
