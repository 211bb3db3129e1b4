import type { PropsWithChildren } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import loginBackground from '../assets/login-background.png';
import { PictureBackground } from '../design-system/layout/PictureBackground';
import { VStack } from '../design-system/layout/VStack';

type LoginLayoutProps = PropsWithChildren<{
  contentContainerStyle?: StyleProp<ViewStyle>;
  backgroundSource?: ImageSourcePropType;
}>;

/** The background of the login screens and of similar ones. */
export function LoginLayout({ children, contentContainerStyle, backgroundSource = loginBackground }: LoginLayoutProps) {
  return (
    <PictureBackground source={backgroundSource} style={styles.screen}>
      <VStack style={[styles.content, contentContainerStyle]}>{children}</VStack>
    </PictureBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 12 },
});
