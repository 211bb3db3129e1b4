/*
 * Lays out a card with an icon, a title and a button over an optional picture, and offers a
 * container that pins such cards to the bottom of its parent. The caller decides which cards exist
 * and what a press does; nothing here holds state. Cards belong inside the group, which takes its
 * side margins from the column layout and stacks its children with equal gaps.
 */
import type { ComponentProps, ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, type View } from 'react-native';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { PictureBackground } from '../../design-system/layout/PictureBackground';
import { useColumnMargin } from '../../design-system/layout/useColumnMargin';
import { VStack } from '../../design-system/layout/VStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type ActionBannerProps = {
  title: string;
  iconName: IconName;
  onPress: () => void;
  buttonLabel: string;
  buttonProps?: Partial<ButtonProps>;
  viewProps?: ComponentProps<typeof View>;
  imageBackground?: ImageSourcePropType;
};

/** A banner that floats above a screen, with a button. */
export function ActionBanner({
  title,
  iconName,
  onPress,
  buttonLabel,
  buttonProps,
  viewProps,
  imageBackground,
}: ActionBannerProps) {
  // The style comes after the spread of viewProps, so a caller's style is merged on top of the
  // card's instead of replacing it. The button works the other way round: buttonProps are spread
  // last and can override both the small size and onPress.
  return (
    <PictureBackground source={imageBackground} {...viewProps} style={[styles.card, viewProps?.style]}>
      <HStack justifyContent="space-between" space={0.5} style={styles.content}>
        <HStack space={2} style={styles.title}>
          <Icon name={iconName} />
          <Typography variant="h6" style={styles.title}>
            {title}
          </Typography>
        </HStack>
        <Button small onPress={onPress} {...buttonProps}>
          {buttonLabel}
        </Button>
      </HStack>
    </PictureBackground>
  );
}

/** Places banners at the bottom of their parent. */
ActionBanner.Group = function Group({ children }: { children: ReactNode }) {
  const margin = useColumnMargin();
  return (
    <VStack space={2} style={[styles.group, { left: margin, right: margin }]}>
      {children}
    </VStack>
  );
};

/**
 * With box-none the group itself takes no touches, so the screen below stays usable in the gaps
 * between banners, while the banners still react.
 */
const styles = StyleSheet.create({
  group: { position: 'absolute', bottom: 8, pointerEvents: 'box-none' },
  card: {
    marginHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: theme.color.darkGray[60],
    ...theme.shadows.medium,
  },
  content: { padding: 16 },
  title: { flexShrink: 1 },
});
