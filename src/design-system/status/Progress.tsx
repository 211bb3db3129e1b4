import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/translate';
import { theme } from '../theme/theme';

type ProgressProps = ComponentProps<typeof View> & {
  /** The filled share, 0 to 1 */
  progress?: number;
  color?: string;
};

export function Progress({ progress = 0, color = theme.colors.primary, style, ...props }: ProgressProps) {
  const percent = Math.min(100, Math.max(0, progress * 100)) || 0;
  return (
    <View
      role="progressbar"
      aria-label={t('Progress.name')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      {...props}
      style={[styles.track, style]}
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, overflow: 'hidden' },
  fill: { height: '100%' },
});
