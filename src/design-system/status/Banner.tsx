import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../layout/HStack';
import { PictureBackground } from '../layout/PictureBackground';

interface BannerProps {
  backgroundSource?: ImageSourcePropType;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

export const Banner = ({ backgroundSource, children, containerStyle }: BannerProps) => (
  <PictureBackground source={backgroundSource} radius={16} style={[styles.container, containerStyle]}>
    <HStack justifyContent="space-between" style={styles.content}>
      {children}
    </HStack>
  </PictureBackground>
);

const styles = StyleSheet.create({
  container: { marginHorizontal: 16 },
  content: { padding: 16 },
});
