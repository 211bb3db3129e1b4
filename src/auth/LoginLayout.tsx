import type { PropsWithChildren } from 'react';
import { ImageBackground, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import loginBackground from '../assets/login-background.png';
import { VStack } from '../design-system/layout/VStack';

type LoginLayoutProps = PropsWithChildren<{
  contentContainerStyle?: StyleProp<ViewStyle>;
  backgroundSource?: ImageSourcePropType;
}>;

/** The background of the login screens and of similar ones. */
export function LoginLayout({ children, contentContainerStyle, backgroundSource = loginBackground }: LoginLayoutProps) {
  return (
    <ImageBackground source={backgroundSource} style={styles.screen} imageStyle={styles.picture}>
      <VStack style={[styles.content, contentContainerStyle]}>{children}</VStack>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Without a size, browsers show the image at its original size
  picture: { width: '100%', height: '100%' },
  content: { paddingHorizontal: 12 },
});
