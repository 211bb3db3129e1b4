import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Swipeable } from '../../design-system/swipeable/Swipeable';
import { theme } from '../../design-system/theme/theme';
import { ClippingView } from '../../platform/touch/ClippingView';
import { CARD_RADIUS, Card } from './Card';

interface SwipeCardProps {
  children: ReactNode;
  onPress?: () => void;
  /** `CardAction`s. Without them the card can't be swiped */
  actions?: ReactNode;
  /** Shows the actions without a swipe; a change to false hides them */
  showsActions?: boolean;
  /** Added to the style of the card while its actions show */
  childrenSwipedStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * A card that shows its actions when swiped to the left. In a list, key it by the id of its record, since a list reuses
 * its rows.
 */
export function SwipeCard({
  children,
  onPress,
  actions,
  showsActions,
  childrenSwipedStyle,
  containerStyle,
  testID,
}: SwipeCardProps) {
  return (
    <ClippingView testID={testID} style={styles.frame}>
      <Swipeable
        childrenBaseStyles={styles.closed}
        childrenSwipedStyle={[styles.open, childrenSwipedStyle]}
        swipeToLastChild={showsActions}
        swipeChildren={
          actions && (
            <HStack alignItems="stretch" style={styles.actions}>
              {actions}
            </HStack>
          )
        }
      >
        <View>
          <Card onPress={onPress} containerStyle={containerStyle}>
            {children}
          </Card>
        </View>
      </Swipeable>
    </ClippingView>
  );
}

const styles = StyleSheet.create({
  // The actions wait beyond the right edge, where the screen still shows
  frame: { borderRadius: CARD_RADIUS },
  closed: { backgroundColor: theme.color.darkGray[200] },
  open: { backgroundColor: theme.color.darkGray[10], borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
  actions: { height: '100%' },
});
