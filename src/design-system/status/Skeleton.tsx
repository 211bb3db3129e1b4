import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { theme } from '../theme/theme';
import type { SkeletonLayout, SkeletonNode } from './skeletonLayouts';

interface SkeletonProps {
  layout: SkeletonLayout;
  /** False shows the children instead of the layout */
  isLoading?: boolean;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  boneColor?: string;
  highlightColor?: string;
}

type BoneColors = Required<Pick<SkeletonProps, 'boneColor' | 'highlightColor'>>;

/** Grey shapes in place of content that is still loading. */
export function Skeleton({
  layout,
  isLoading = true,
  children,
  containerStyle,
  boneColor = theme.color.darkGray[60],
  highlightColor = theme.color.darkGray[20],
}: SkeletonProps) {
  return (
    <View style={[styles.container, containerStyle]}>
      {isLoading ? <Nodes nodes={layout} colors={{ boneColor, highlightColor }} /> : children}
    </View>
  );
}

function Nodes({ nodes, colors }: { nodes: SkeletonLayout; colors: BoneColors }) {
  return nodes.map(({ children, ...box }, index) => {
    // Shapes have no ids, and their order never changes
    const key = `${index}`;
    return children ? (
      <View key={key} style={box}>
        <Nodes nodes={children} colors={colors} />
      </View>
    ) : (
      <Bone key={key} box={box} colors={colors} />
    );
  });
}

function Bone({ box, colors: { boneColor, highlightColor } }: { box: SkeletonNode; colors: BoneColors }) {
  return (
    <View style={[styles.bone, { backgroundColor: boneColor }, box]}>
      <Animated.View style={[StyleSheet.absoluteFill, shimmer]}>
        <LinearGradient
          colors={[boneColor, highlightColor, boneColor]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const shimmer = {
  animationName: { from: { transform: [{ translateX: '-100%' }] }, to: { transform: [{ translateX: '100%' }] } },
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  container: { flex: 1 },
  bone: { overflow: 'hidden', borderRadius: 4 },
});
