import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { theme } from '../../design-system/theme/theme';

const HEIGHTS = [4, 6, 8, 10];

export function LatencyIndicator({ latency }: { latency: number | null }) {
  const backgroundColor = latencyColor(latency);
  return (
    <HStack space={0.2} alignItems="flex-end">
      {HEIGHTS.map((height) => (
        <View key={height} style={[styles.bar, { height, backgroundColor }]} />
      ))}
    </HStack>
  );
}

export function latencyColor(latency: number | null): string {
  const { success, attention, error } = theme.color;
  if (!latency || latency > 200) return error[200];
  return latency < 60 ? success[200] : attention[200];
}

const styles = StyleSheet.create({ bar: { width: 2, borderRadius: 25 } });
