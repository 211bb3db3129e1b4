import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { t } from '../../i18n/translate';
import { Icon } from '../press/Icon';

type ZolvantLoaderProps = ComponentProps<typeof View> & { speed?: number };

/** At speed 1 */
const TURN_DURATION_MS = 3200;

/** The app's logo, turning with a pause after each half turn. */
export function ZolvantLoader({ speed = 2, style, ...props }: ZolvantLoaderProps) {
  return (
    <View role="progressbar" aria-label={t('Progress.name')} {...props} style={[styles.box, style]}>
      <Animated.View
        style={{
          flex: 1,
          animationName: turn,
          animationDuration: TURN_DURATION_MS / speed,
          animationIterationCount: 'infinite',
          animationTimingFunction: 'ease-in-out',
        }}
      >
        <Icon name="zolvant" style={styles.mark} />
      </Animated.View>
    </View>
  );
}

const turn = {
  '0%': { transform: [{ rotate: '0deg' }] },
  '50%': { transform: [{ rotate: '180deg' }] },
  '100%': { transform: [{ rotate: '360deg' }] },
};

const styles = StyleSheet.create({
  box: { width: 48, height: 48 },
  mark: { width: '100%', height: '100%' },
});
