/*
 * Draws the title of the sign-up and login forms, with an optional row of progress bars above it
 * and an optional back button beside it. The variant and the current environment decide on the
 * title text. Each bar animates its own fill from the percentage of its step, independently of the
 * others.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useEnvironment } from '../../config/EnvironmentContext';
import { ENVIRONMENTS } from '../../config/environments';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

export type ProgressStep = { percentage?: number; label?: string };

interface TitleWithProgressProps {
  /**
   * Without it there is no back button, and the title needs no side margins.
   */
  onGoBack?: () => void;
  /**
   * One bar per entry, in the given order. Undefined leaves the row out.
   */
  steps?: ProgressStep[];
  variant?: 'signUp' | 'login';
}

export function TitleWithProgress({ onGoBack, steps, variant = 'signUp' }: TitleWithProgressProps) {
  const { environment } = useEnvironment();
  const isAsia = environment === ENVIRONMENTS.ASIA;
  // Matters only for the login variant; the sign-up title is the same in every environment.
  const loginTitle = isAsia ? 'loginModal.title.loginZolvantAsia' : 'loginModal.title.loginZolvant';
  const isLogin = variant === 'login';

  return (
    <VStack space={3} style={styles.column}>
      {steps && (
        <HStack space={1} alignItems="flex-start" flexGrow={1}>
          {steps.map((step, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place in the row
            <StepBar key={index} {...step} />
          ))}
        </HStack>
      )}
      <HStack justifyContent="center" style={isLogin && styles.loginTitle}>
        {onGoBack && (
          <IconButton
            icon="leftArrow"
            size={28}
            biggerHitbox
            onPress={onGoBack}
            aria-label={t('HeaderBackButton.back')}
            testID="title-back"
            style={styles.back}
          />
        )}
        <Typography variant="h3" style={[styles.title, onGoBack && styles.besideBack]}>
          {t(isLogin ? loginTitle : 'signup.createAccount')}
        </Typography>
      </HStack>
    </VStack>
  );
}

/**
 * A step without a percentage counts as 0: its bar stays empty and its label is gray.
 */
function StepBar({ percentage = 0, label }: ProgressStep) {
  // Starts at 0 rather than at the percentage, so that the bar visibly fills up when it first
  // appears.
  const filled = useSharedValue(0);
  useEffect(() => {
    // When the percentage goes from 50 to 100, the spring continues from the current width instead
    // of starting over.
    filled.value = withSpring(percentage, { duration: 3000 });
  }, [filled, percentage]);
  const fill = useAnimatedStyle(() => ({ width: `${filled.value}%` }));
  // Colours the label by progress: 100 or more gets the primary colour, 0 the light gray. Anything
  // between, such as 50, gives undefined and leaves the colour to Typography.
  const color = percentage >= 100 ? theme.color.primary[100] : percentage ? undefined : theme.color.lightGray[300];
  return (
    <VStack space={0.5} style={styles.step}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, fill]} />
      </View>
      {label ? (
        <Typography variant="body4" color={color}>
          {label}
        </Typography>
      ) : null}
    </VStack>
  );
}

/**
 * The back button is positioned absolutely, so it does not push the title off centre. Margins of
 * 36 on both sides of the title keep it clear of the icon, which is 28 wide.
 */
const styles = StyleSheet.create({
  column: { marginTop: theme.space(2) },
  loginTitle: { marginTop: theme.space(3.5) },
  title: { flexShrink: 1, textAlign: 'center' },
  besideBack: { marginHorizontal: 36 },
  back: { position: 'absolute', left: 0, zIndex: 1 },
  step: { flex: 1 },
  track: { height: 2, borderRadius: 2, overflow: 'hidden', backgroundColor: theme.color.darkGray[10] },
  fill: { height: 2, backgroundColor: theme.color.primary[200] },
});
