/*
 * Shows one step of a tour in a box that fades in beside its target. The box's height is known
 * only after layout, so the first render places it with a height of 0, and the measured height
 * then causes another render at the final place. `getBoxLayout` turns target, window and height
 * into the position of the box and its arrow. The step's index decides which buttons appear, and
 * they only call the parent's callbacks.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import coinStack from '../../assets/onboarding/coin-stack.png';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getBoxLayout } from './getBoxLayout';
import type { OnboardingStep } from './OnboardingStep';

/**
 * Other view props go to the outer animated view. A `style` among them has no effect, because the
 * box's own `style` comes after the spread.
 */
type OnboardingBoxProps = ViewProps & {
  onGoToNextStep: () => void;
  onSkip: () => void;
  onBack: () => void;
  // The target's position and size in px
  componentHeight: number;
  componentY: number;
  componentWidth: number;
  componentX: number;
  maxStepsNo: number;
  currentStep: OnboardingStep;
  currentStepIndex: number;
};

const { lightGray, darkGray } = theme.color;

/** The text and buttons of a tour's step, next to its target. */
export function OnboardingBox({
  onGoToNextStep,
  onSkip,
  onBack,
  componentHeight: height,
  componentY: pageY,
  componentWidth: width,
  componentX: pageX,
  maxStepsNo,
  currentStep,
  currentStepIndex,
  ...props
}: OnboardingBoxProps) {
  const window = useWindowDimensions();
  // Matters most for a box above its target: with the target at 500 in a window 800 high, `top` is
  // 484 at first and 284 once a height of 200 is measured.
  const [boxHeight, setBoxHeight] = useState(0);
  // `x` and `y` can be 0, as `getBoxLayout` reads only the page coordinates and the size.
  const box = getBoxLayout({ x: 0, y: 0, pageX, pageY, width, height }, window, boxHeight);
  // A tour with a single step is on its last step at once (0 === 1 - 1), so it has neither Skip
  // nor Back.
  const isLast = currentStepIndex === maxStepsNo - 1;
  // The default also applies to the explicit undefined that `step` in processes.ts stores if it
  // gets no position.
  const { title, content, illustrationPosition = 'topLeft' } = currentStep;

  const opacity = useSharedValue(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step fades in
  useEffect(() => {
    // Assigning a plain value stops a fade that still runs from the previous step, so the new one
    // starts hidden.
    opacity.value = 0;
    opacity.value = withDelay(50, withTiming(1, { duration: 400, easing: Easing.ease }));
  }, [opacity, currentStep]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));

  // The height is measured on the inner view. Arrow and picture are positioned absolutely, so they
  // can stick out without changing it.
  return (
    <Animated.View {...props} style={[styles.container, { top: box.top, left: box.left, width: box.width }, fading]}>
      <View
        onLayout={({ nativeEvent }) => setBoxHeight(nativeEvent.layout.height)}
        style={[styles.box, box.isFarRight && styles.farRight]}
      >
        <Typography variant="body2SemiBold" color={darkGray[20]} role="heading">
          {`${currentStepIndex + 1}/${maxStepsNo} ${title}`}
        </Typography>
        <Typography variant="body1" color={darkGray[20]} style={styles.content}>
          {content}
        </Typography>
        <HStack justifyContent={isLast ? 'flex-end' : 'space-between'} style={styles.buttons}>
          {!isLast && (
            <Button small variant="primary" onPress={onSkip} testID="tour-skip" style={styles.skip}>
              {t('OnboardingBox.skip')}
            </Button>
          )}
          <HStack space={1}>
            {currentStepIndex > 0 && (
              <Button small variant="primary" onPress={onBack} testID="tour-back" style={styles.back}>
                {t('Onboarding.back')}
              </Button>
            )}
            <Button small variant="secondary" onPress={onGoToNextStep} testID="tour-next" style={styles.next}>
              {isLast ? t('Onboarding.gotIt') : t('OnboardingBox.next')}
            </Button>
          </HStack>
        </HStack>
      </View>
      <Icon
        name="triangle"
        width={16}
        height={8}
        color={lightGray[0]}
        style={[styles.arrow, { left: box.arrowLeft }, box.isOnTop ? styles.arrowDown : styles.arrowUp]}
      />
      <Image source={coinStack} style={[styles.picture, styles[illustrationPosition]]} />
    </Animated.View>
  );
}

/**
 * The arrow is 8 high and offset by -8, which puts it right outside the box's edge. `topLeft` and
 * `bottomLeft` must keep the names of the `illustrationPosition` values, because the picture's
 * style is looked up by them.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', zIndex: 101 },
  box: { padding: 24, borderRadius: 12, backgroundColor: lightGray[0] },
  farRight: { borderTopRightRadius: 4 },
  content: { marginTop: 8 },
  buttons: { marginTop: 24 },
  skip: { backgroundColor: 'transparent', paddingHorizontal: 0 },
  back: { backgroundColor: lightGray[20] },
  next: { backgroundColor: darkGray[20] },
  arrow: { position: 'absolute' },
  arrowUp: { top: -8 },
  arrowDown: { bottom: -8, transform: [{ rotate: '180deg' }] },
  picture: { position: 'absolute', left: -24, width: 80, height: 80, zIndex: 102, pointerEvents: 'none' },
  topLeft: { top: -44 },
  bottomLeft: { bottom: -40 },
});
