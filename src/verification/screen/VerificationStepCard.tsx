/*
 * Draws one step as a pressable card with a title row, a description and an optional status row.
 * It keeps no state: the flags decide colours, icons and whether a press counts. Disabled wins
 * over completed in the colours, while completed wins over the given status in the text.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

export interface VerificationStepCardProps {
  title: string;
  description: string;
  /** What the user has to do; empty until it is known. */
  status: string;
  onPress: () => void;
  isDisabled?: boolean;
  /**
   * Shows the completed text in place of status, even if status is empty.
   */
  isCompleted?: boolean;
  /**
   * Blocks the press on a completed card but keeps its normal colours, unlike isDisabled.
   */
  isDisabledWhenCompleted?: boolean;
  hideChevron?: boolean;
  /** Whether the step opens a page outside of the app. */
  external?: boolean;
  testID?: string;
}

const { darkGray, lightGray, success, attention } = theme.color;

/**
 * The status row is left out only when the step is not completed and status is empty, so no alert
 * icon appears without a text. The redirect icon goes away once the step is completed.
 */
export function VerificationStepCard({
  title,
  description,
  status,
  onPress,
  isDisabled = false,
  isCompleted = false,
  isDisabledWhenCompleted = false,
  hideChevron = false,
  external = false,
  testID,
}: VerificationStepCardProps) {
  // Undefined for an enabled card, so each ?? below falls through to the normal colour. A
  // disabled, completed card therefore gets darkGray[10] and not success[200].
  const greyed = isDisabled ? darkGray[10] : undefined;
  const statusColor = greyed ?? (isCompleted ? success[200] : attention[200]);
  return (
    <Pressable
      role="button"
      disabled={isDisabled || (isCompleted && isDisabledWhenCompleted)}
      onPress={onPress}
      testID={testID}
      style={[styles.card, { backgroundColor: darkGray[isDisabled ? 100 : 80] }]}
    >
      <HStack space={1} justifyContent="space-between" alignItems="center">
        <Typography variant="subtitle1" color={greyed} style={styles.title}>
          {title}
        </Typography>
        {!hideChevron && <Icon name="chevronRight" size={20} color={greyed ?? lightGray[0]} />}
      </HStack>
      <Typography color={greyed ?? lightGray[80]} style={styles.description}>
        {description}
      </Typography>
      {(isCompleted || status !== '') && (
        <HStack space={0.5} alignItems="center">
          <Icon name={isCompleted ? 'checkmarkCircle' : 'alertCircle'} size={20} color={statusColor} />
          <Typography color={statusColor} style={styles.title}>
            {isCompleted ? t('VerificationStepCard.completed') : status}
          </Typography>
          {external && !isCompleted && <Icon name="redirect" size={15} color={statusColor} />}
        </HStack>
      )}
    </Pressable>
  );
}

/**
 * The shrinking title lets a long text wrap beside the chevron instead of pushing it out; the
 * status text shares this style.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16 },
  title: { flexShrink: 1 },
  description: { maxWidth: '90%' },
});
