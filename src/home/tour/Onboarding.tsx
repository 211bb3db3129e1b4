/*
 * Covers the window with a modal layer in which four dark rectangles leave a gap over the measured
 * target, then adds the step's box on top. The target's window coordinates reach the box
 * unchanged, and the step, its index and the step count pass through in the rest object. No
 * progress is stored here: going on, back or skipping is up to the callbacks.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ViewLayout } from '../../platform/layout/ViewLayout';
import { ModalView } from '../../platform/modal/ModalView';
import { OnboardingBox } from './OnboardingBox';
import type { OnboardingStep } from './OnboardingStep';

type OnboardingProps = {
  /**
   * Only the page coordinates and the size are read, not `x` and `y`.
   */
  componentLayoutData: ViewLayout;
  goToNextStep: () => void;
  onSkipProcess: () => void;
  onBack: () => void;
  currentStep: OnboardingStep;
  maxStepsNo: number;
  /**
   * Counted from 0.
   */
  currentStepIndex: number;
};

/** Darkens everything except the target of a step. It catches all touches, including those on the target. */
export function Onboarding({
  componentLayoutData: { pageX, pageY, width, height },
  goToNextStep,
  onSkipProcess,
  onBack,
  ...step
}: OnboardingProps) {
  const window = useWindowDimensions();
  // In a window 390 wide, a target at 100 with width 50 gets a left shade of 100 and a right one
  // from 150 that is 240 wide. `Math.max` keeps sizes from going negative when the target reaches
  // over an edge.
  const right = pageX + width;
  const bottom = pageY + height;
  return (
    <ModalView
      aria-modal
      aria-label={step.currentStep.title}
      isPaused={false}
      style={[StyleSheet.absoluteFill, styles.overlay]}
      testID="tour"
    >
      <View style={[styles.shade, { top: 0, left: 0, right: 0, height: Math.max(0, pageY) }]} />
      <View style={[styles.shade, { top: bottom, left: 0, right: 0, bottom: 0 }]} />
      <View style={[styles.shade, { top: pageY, height, left: 0, width: Math.max(0, pageX) }]} />
      <View style={[styles.shade, { top: pageY, height, left: right, width: Math.max(0, window.width - right) }]} />
      <OnboardingBox
        onGoToNextStep={goToNextStep}
        onSkip={onSkipProcess}
        onBack={onBack}
        componentHeight={height}
        componentY={pageY}
        componentWidth={width}
        componentX={pageX}
        {...step}
      />
    </ModalView>
  );
}

const styles = StyleSheet.create({
  overlay: { zIndex: 100 },
  shade: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
