/*
 * Builds a menu row as one Pressable: icon and title on the left, value and chevron on the right,
 * descriptions below. Props that the row doesn't use itself go on to the Pressable.
 * `RightComponent` takes over the right side, which is how MenuItemSwitch brings in its switch,
 * and `style` is the way for MenuGroup to remove the gap below its last row.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Icon, type IconName } from '../press/Icon';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

/**
 * `styles` below reads the background from here while the module loads, so this has to be declared
 * first.
 */
export const darkMenuItem = {
  backgroundColor: theme.color.darkGray[100],
  iconColor: theme.color.lightGray[80],
  valueColor: theme.color.lightGray[80],
  subtitleColor: theme.color.lightGray[80],
  disabledTextColor: theme.color.darkGray[10],
};

export type MenuItemProps = Omit<PressableProps, 'variant' | 'children'> & {
  title: string;
  iconName?: IconName;
  /** Shown left of the chevron */
  value?: string;
  /** The row opens something outside the app */
  external?: boolean;
  /**
   * Can be combined with `DescriptionComponent`, which then follows below the text.
   */
  description?: string;
  DescriptionComponent?: ReactNode;
  /** Replaces the value and the chevron */
  RightComponent?: ReactNode;
  /**
   * For the inner box with the padding and background. `style` goes to the Pressable around it,
   * which carries the gap to the next row.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

/**
 * A row without `onPress` isn't announced as a button, but a `role` from the caller wins because
 * the props are spread after the default. `disabled` is taken out of the props since it also
 * changes the colour of the title and the chevron. The caller's `style` comes after `surface`, so
 * a bottom margin of 0 beats the 1 set there.
 */
export function MenuItem({
  title,
  iconName,
  value,
  external,
  description,
  DescriptionComponent,
  RightComponent,
  containerStyle,
  disabled,
  style,
  ...props
}: MenuItemProps) {
  const colors = darkMenuItem;
  return (
    <Pressable
      role={props.onPress ? 'button' : undefined}
      {...props}
      disabled={disabled}
      style={[styles.surface, style]}
    >
      <VStack style={[styles.container, containerStyle]}>
        <HStack justifyContent="space-between">
          <HStack space={2} style={styles.half}>
            {iconName && <Icon name={iconName} color={colors.iconColor} />}
            <Typography
              variant="subtitle1"
              color={disabled ? colors.disabledTextColor : undefined}
              style={styles.title}
            >
              {title}
            </Typography>
          </HStack>
          {RightComponent ?? (
            <HStack style={styles.half}>
              {value && (
                <Typography color={colors.valueColor} style={styles.value}>
                  {value}
                </Typography>
              )}
              <Icon
                name={external ? 'redirect' : 'chevronRight'}
                size={18}
                color={disabled ? colors.disabledTextColor : colors.iconColor}
              />
            </HStack>
          )}
        </HStack>
        {description && (
          <Typography variant="body3" color={colors.subtitleColor} style={styles.description}>
            {description}
          </Typography>
        )}
        {DescriptionComponent}
      </VStack>
    </Pressable>
  );
}

/**
 * The halves and their texts may shrink, so a long title or value gives way within the row. The
 * title also stops growing at 250.
 */
const styles = StyleSheet.create({
  // The gap between the rows of a group
  surface: { marginBottom: 1 },
  container: { padding: 16, backgroundColor: darkMenuItem.backgroundColor },
  half: { flexShrink: 1 },
  title: { maxWidth: 250, flexShrink: 1 },
  value: { marginRight: 8, flexShrink: 1 },
  description: { marginTop: 8 },
});
