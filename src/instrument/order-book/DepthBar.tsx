import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { TransitionView } from '../../platform/transitions/TransitionView';

interface DepthBarProps {
  /** In percent of the row, from its right edge */
  width: number;
  color: string;
}

/** The depth up to the price of a row. */
export const DepthBar = memo(function DepthBar({ width, color }: DepthBarProps) {
  const fill = { backgroundColor: color, transform: [{ scaleX: width / 100 }] };
  return <TransitionView property="transform" durationMs={500} style={[styles.bar, fill]} />;
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    opacity: 0.1,
    transformOrigin: 'right',
    pointerEvents: 'none',
  },
});
