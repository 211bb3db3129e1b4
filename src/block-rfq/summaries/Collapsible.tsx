/*
 * Shows a header that toggles a body, with a slide and a fade between the two states. The open
 * state comes from the owner if `isOpen` is given, and otherwise from the component itself. The
 * body is mounted as soon as the section opens but removed only after the closing animation, so a
 * closed section costs no rendering of its children. `SlidingBody` measures the content and
 * animates the frame around it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';

/**
 * Times both the slide and the removal of the body. If the removal came sooner, the body would
 * vanish halfway through.
 */
export const DEFAULT_COLLAPSIBLE_ANIMATION_DURATION = 300;

const easing = Easing.bezier(0.4, 0, 0.2, 1);

type Props = {
  title?: string;
  iconName?: IconName;
  /** Replaces icon and title */
  headerComponent?: ReactNode;
  /** Without it, the section keeps its own state */
  isOpen?: boolean;
  /** Gets the new state */
  onPress?: (isOpen: boolean) => void;
  /**
   * Stops presses on the header only; `headerRight` lies outside the pressable and keeps working.
   */
  isDisabled?: boolean;
  isShowChevron?: boolean;
  /** Where it is beside a tall header */
  chevronAlignSelf?: 'center' | 'flex-end';
  isShowDivider?: boolean;
  /** Beside the header, with presses of its own */
  headerRight?: ReactNode;
  testID?: string;
  children?: ReactNode;
};

/** A section whose header opens and closes its body. */
export function Collapsible({
  title,
  iconName,
  headerComponent,
  isOpen: isOpenByOwner,
  onPress,
  isDisabled,
  isShowChevron = true,
  chevronAlignSelf = 'center',
  isShowDivider = true,
  headerRight,
  testID,
  children,
}: Props) {
  const [isOpenByItself, setOpenByItself] = useState(false);
  // `??` lets a false from the owner count, so only undefined or null hands control to the inner
  // state.
  const isOpen = isOpenByOwner ?? isOpenByItself;
  // A closed body is removed once it has slid away
  const [hasBody, setHasBody] = useState(isOpen);
  // Setting state during render makes React render again at once, so the body is there as soon as
  // the section opens. The check of `hasBody` keeps this from looping.
  if (isOpen && !hasBody) setHasBody(true);
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setHasBody(false), DEFAULT_COLLAPSIBLE_ANIMATION_DURATION);
    // Reopening within the 300 ms cancels the removal, which would otherwise take away a body that
    // is open again. It also clears the timer on unmount.
    return () => clearTimeout(timer);
  }, [isOpen]);

  return (
    <View>
      <HStack space={1}>
        <Pressable
          style={styles.header}
          role="button"
          // The header of a card takes presses on the card's edges, too
          touchHeight={52}
          aria-expanded={isOpen}
          disabled={isDisabled}
          testID={testID}
          onPress={() => {
            // Based on the state that is shown, so with an owner the press reports the opposite of
            // the owner's value. The inner state is set too, but has no effect while the owner
            // passes one.
            setOpenByItself(!isOpen);
            onPress?.(!isOpen);
          }}
        >
          <HStack justifyContent="space-between" space={1}>
            <View style={styles.header}>
              {headerComponent ?? (
                <HStack space={1}>
                  {iconName && <Icon name={iconName} size={16} />}
                  <Typography variant="body1Bold">{title}</Typography>
                </HStack>
              )}
            </View>
            {isShowChevron && (
              <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={16} style={{ alignSelf: chevronAlignSelf }} />
            )}
          </HStack>
        </Pressable>
        {headerRight}
      </HStack>
      {hasBody && <SlidingBody isOpen={isOpen}>{children}</SlidingBody>}
      {isShowDivider && (
        <View style={styles.divider}>
          <HorizontalDivider />
        </View>
      )}
    </View>
  );
}

/**
 * Animates one progress value from 0 to 1 and derives both height and opacity from it. It starts
 * at 0, so a section that is open from the beginning slides in as well.
 */
function SlidingBody({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  // Set by the content's layout, and again whenever its size changes, so an open section follows
  // content that grows.
  const height = useSharedValue(0);
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(isOpen ? 1 : 0, { duration: DEFAULT_COLLAPSIBLE_ANIMATION_DURATION, easing }));
  }, [isOpen, progress]);
  // Content 200 high at a progress of 0.5 gives a frame 100 high at half opacity. Until the first
  // layout the height is 0, and nothing shows.
  const sliding = useAnimatedStyle(() => ({ height: progress.get() * height.get(), opacity: progress.get() }));
  return (
    <Animated.View style={[styles.frame, sliding]}>
      <View style={styles.body} onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * `body` is positioned absolutely so that it keeps its natural height, which `onLayout` needs,
 * instead of being squeezed by the frame. Pinned to the bottom, it moves down from behind the
 * header as the frame grows, and `frame` cuts off the rest.
 */
const styles = StyleSheet.create({
  header: { flex: 1 },
  frame: { overflow: 'hidden' },
  body: { position: 'absolute', bottom: 0, width: '100%' },
  divider: { marginTop: 16 },
});
