import type { ReactNode } from 'react';
import {
  ImageBackground,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { HStack } from '../layout/HStack';

interface BannerProps {
  backgroundSource?: ImageSourcePropType;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

export function Banner({ backgroundSource, children, containerStyle }: BannerProps) {
  const content = (
    <HStack justifyContent="space-between" style={styles.content}>
      {children}
    </HStack>
  );
  return (
    <View style={[styles.container, containerStyle]}>
      {backgroundSource ? (
        <ImageBackground source={backgroundSource} imageStyle={styles.picture}>
          {content}
        </ImageBackground>
      ) : (
        content
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginHorizontal: 16 },
  // Browsers would otherwise show the picture at its original size
  picture: { width: '100%', height: '100%', borderRadius: 16 },
  content: { padding: 16 },
});
