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
  /** `CardAction`s. Without them the card doesn't slide */
  actions?: ReactNode;
  /** Uncovers the actions without a finger; a change to false covers them */
  showsActions?: boolean;
  /** Joins what the open card looks like */
  childrenSwipedStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card that slides to the left and uncovers its actions. In a list, its `key` is the id of what it shows. */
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
