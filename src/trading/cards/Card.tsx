import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';

export const CARD_RADIUS = 12;

interface CardProps {
  children: ReactNode;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card without swipe actions; `SwipeCard` is the one that has them. */
export function Card({ children, onPress, containerStyle, testID }: CardProps) {
  const style = [styles.card, containerStyle];
  // A Pressable that does nothing would hide the buttons inside it from screen readers
  if (!onPress) {
    return (
      <VStack space={0.5} style={style} testID={testID}>
        {children}
      </VStack>
    );
  }
  return (
    <Pressable onPress={onPress} onPressIn={() => {}} role="button" testID={testID}>
      <VStack space={0.5} style={style}>
        {children}
      </VStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, borderRadius: CARD_RADIUS, backgroundColor: theme.color.darkGray[80] },
});
