import type { PropsWithChildren } from 'react';
import { ImageBackground, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import loginBackground from '../assets/login-background.png';
import { VStack } from '../design-system/layout/VStack';

type LoginLayoutProps = PropsWithChildren<{
  contentContainerStyle?: StyleProp<ViewStyle>;
  backgroundSource?: ImageSourcePropType;
}>;

/** The frame of the login screens and of those that look like them. */
export function LoginLayout({ children, contentContainerStyle, backgroundSource = loginBackground }: LoginLayoutProps) {
  return (
    <ImageBackground source={backgroundSource} style={styles.screen} imageStyle={styles.picture}>
      <VStack style={[styles.content, contentContainerStyle]}>{children}</VStack>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Without a size browsers show the picture as large as it is
  picture: { width: '100%', height: '100%' },
  content: { paddingHorizontal: 12 },
});
