/*
 * Draws a rounded card with a wide picture above the block for logging in or signing up; it keeps
 * no state and leaves all actions to `WelcomeToZolvant`.
 */
import { Image, StyleSheet } from 'react-native';
import picture from '../assets/illustrations/welcome.jpg';
import { VStack } from '../design-system/layout/VStack';
import { theme } from '../design-system/theme/theme';
import { WelcomeToZolvant } from './WelcomeToZolvant';

export const AnonymousHeader = () => (
  <VStack style={styles.card}>
    <Image source={picture} resizeMode="cover" style={styles.picture} />
    <WelcomeToZolvant />
  </VStack>
);

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: theme.color.darkGray[100] },
  picture: { width: '100%', height: 170, borderRadius: 16 },
});
