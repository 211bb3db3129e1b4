/*
 * Clips a card to rounded corners and places a remove button behind a swipe. The button is created
 * only if `onRemove` is given. A press starts the callback without waiting for it, so the caller
 * has to handle failures and refresh its own list.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Swipeable } from '../../design-system/swipeable/Swipeable';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ClippingView } from '../../platform/touch/ClippingView';

type RemovableCardProps = PropsWithChildren<{
  /** Without it, the card can't be swiped */
  onRemove?: () => Promise<void>;
  /** px */
  buttonWidth: number;
  /**
   * Applied after the frame's own style, so it can add a margin or override the radius.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * The button gets the same id with a suffix: `SecurityKey.Home` leads to
   * `SecurityKey.Home.remove`.
   */
  testID: string;
}>;

/**
 * Shared by the frame, the card and its swiped state, so that their corners coincide.
 */
const RADIUS = 16;

/** A card that can be swiped to the left to show a button that removes it. */
export function RemovableCard({ children, onRemove, buttonWidth, style, testID }: RemovableCardProps) {
  return (
    <ClippingView testID={testID} style={[styles.frame, style]}>
      <Swipeable
        childrenSwipedStyle={styles.swiped}
        swipeChildren={
          onRemove && (
            <Button
              variant="error"
              aria-label={t('RemovableCard.remove')}
              onPress={() => void onRemove()}
              style={[styles.button, { width: buttonWidth }]}
              testID={`${testID}.remove`}
            >
              <Icon name="trash" size={24} color={theme.color.darkGray[200]} />
            </Button>
          )
        }
      >
        <View>
          <VStack space={1.5} style={styles.card}>
            {children}
          </VStack>
        </View>
      </Swipeable>
    </ClippingView>
  );
}

/**
 * `swiped` rounds just the left corners, because the button, which has square corners, appears on
 * the right.
 */
const styles = StyleSheet.create({
  // The button waits beyond the right edge, where the screen would still show it
  frame: { borderRadius: RADIUS },
  swiped: { backgroundColor: theme.color.error[200], borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  card: { padding: 16, borderRadius: RADIUS, backgroundColor: theme.color.darkGray[80] },
  button: { height: '100%', borderRadius: 0 },
});
