import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../design-system/buttons/Button';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Icon, type IconName } from '../design-system/press/Icon';
import { Pressable } from '../design-system/press/Pressable';
import { Swipeable } from '../design-system/swipeable/Swipeable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { ClippingView } from '../platform/touch/ClippingView';

const RADIUS = 12;

interface OrderCardProps {
  children: ReactNode;
  onPress?: () => void;
  /** Without this and the next one, the card doesn't slide */
  onEditPress?: () => void;
  onCancelPress?: () => void;
  /** Takes the place of the two lines on the cancel button */
  CancelButtonTextComponent?: ReactNode;
  /** Joins what the open row looks like */
  childrenSwipedStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card that slides to the left and uncovers its actions. In a list, its `key` is the id of what it shows. */
export function OrderCard({
  children,
  onPress,
  onEditPress,
  onCancelPress,
  CancelButtonTextComponent,
  childrenSwipedStyle,
  containerStyle,
  testID,
}: OrderCardProps) {
  const [width, setWidth] = useState(0);
  return (
    <ClippingView
      testID={testID}
      style={styles.frame}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Swipeable
        width={width}
        childrenBaseStyles={styles.closed}
        childrenSwipedStyle={[styles.open, childrenSwipedStyle]}
        swipeChildren={
          (onEditPress || onCancelPress) && (
            <HStack alignItems="stretch" style={styles.actions}>
              {onEditPress && (
                <CardAction variant="secondary" icon="pencil" onPress={onEditPress}>
                  <ActionText first={t('OpenOrderCard.edit')} />
                </CardAction>
              )}
              {onCancelPress && (
                <CardAction variant="error" icon="trash" onPress={onCancelPress}>
                  {CancelButtonTextComponent ?? <ActionText first={t('OpenOrderCard.cancel')} isDark />}
                </CardAction>
              )}
            </HStack>
          )
        }
      >
        <View>
          <Pressable onPress={onPress} onPressIn={() => {}} role={onPress && 'button'} blockSwipe>
            <VStack space={0.5} style={[styles.card, containerStyle]}>
              {children}
            </VStack>
          </Pressable>
        </View>
      </Swipeable>
    </ClippingView>
  );
}

type CardActionProps = { variant: 'secondary' | 'error'; icon: IconName; onPress: () => void; children: ReactNode };

const CardAction = ({ variant, icon, onPress, children }: CardActionProps) => (
  <Button variant={variant} onPress={onPress} style={styles.action}>
    <VStack alignItems="center">
      <Icon name={icon} size={20} color={variant === 'error' ? theme.color.darkGray[200] : undefined} />
      {children}
    </VStack>
  </Button>
);

const ActionText = ({ first, isDark }: { first: string; isDark?: boolean }) =>
  [first, t('OpenOrderCard.order')].map((line) => (
    <Typography key={line} variant="body4SemiBold" color={isDark ? theme.color.darkGray[200] : undefined}>
      {line}
    </Typography>
  ));

const styles = StyleSheet.create({
  // The actions wait beyond the right edge, where the screen still shows
  frame: { borderRadius: RADIUS },
  closed: { backgroundColor: theme.color.darkGray[200] },
  open: { backgroundColor: theme.color.darkGray[10], borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
  card: { padding: 12, borderRadius: RADIUS, backgroundColor: theme.color.darkGray[80] },
  actions: { height: '100%' },
  action: { minWidth: 74, borderRadius: 0, paddingHorizontal: 8 },
});
