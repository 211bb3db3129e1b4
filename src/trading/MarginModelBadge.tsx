/*
 * Draws a margin model as a small framed label, which is a button only if a press handler is
 * given. The model is looked up in a table that splits the label into an optional family and a
 * text, as the family has its own colour. Both kinds of frame share the same props, including the
 * ref that the onboarding hook receives.
 */
import { type ComponentRef, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MarginModel } from '../api-client/types/account';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { OnboardingComponentIds } from '../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../design-system/tour/useHandleOnboardingComponent';

interface MarginModelBadgeProps {
  marginModel: MarginModel | undefined;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The Record type makes the compiler demand an entry for each model. Without a family there is no
 * prefix: cross_pm gives "X: PM", legacy_pm just "PM".
 */
const LABELS: Record<MarginModel, { family?: string; text: string }> = {
  cross_pm: { family: 'X', text: 'PM' },
  cross_sm: { family: 'X', text: 'SM' },
  legacy_pm: { text: 'PM' },
  segregated_pm: { family: 'S', text: 'PM' },
  segregated_sm: { family: 'S', text: 'SM' },
};

/** The short name of a margin model, such as "X: PM"; empty until the account's model is known. */
export function MarginModelBadge({ marginModel, onPress, style }: MarginModelBadgeProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.MARGIN_MODEL_BADGE, view });
  // An undefined model, or one the table lacks, falls back to an empty object, so the frame is
  // drawn without text.
  const { family, text = '' } = (marginModel && LABELS[marginModel]) || {};
  // With collapsable off, React Native keeps the native view, which it might otherwise flatten
  // away, leaving the ref nothing to measure.
  const frame = { ref: view, collapsable: false, style: [styles.badge, style] };
  const content = (
    <Typography variant="tagText">
      {family && (
        <Typography variant="tagText" color={theme.color.primary[200]}>
          {`${family}: `}
        </Typography>
      )}
      {text}
    </Typography>
  );
  if (!onPress) return <View {...frame}>{content}</View>;
  return (
    <Pressable {...frame} role="button" touchHeight={44} onPress={onPress}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, borderRadius: 6, borderColor: theme.color.darkGray[40], paddingHorizontal: 6 },
});
