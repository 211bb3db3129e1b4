/*
 * Lays out a currency's icon and title at the left and optional content at the right, over a
 * background picked by currency. The whole card is one pressable, which is active only when the
 * caller passes a handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack, type StackProps } from '../design-system/layout/HStack';
import { PictureBackground } from '../design-system/layout/PictureBackground';
import { Icon } from '../design-system/press/Icon';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { getBackground } from './getBackground';

/**
 * The remaining stack props go to the inner row after its defaults, so a caller can override
 * `justifyContent` or `space`.
 */
type CurrencyCardProps = StackProps & {
  /**
   * Lowercased for the icon's name, so "BTC" looks up "btc"; the background lookup gets it
   * unchanged.
   */
  currency: string;
  /**
   * Without it the card is disabled and has no button role, so it is not announced as a button.
   */
  onPress?: () => void;
  /** px */
  iconSize?: number;
  /** Replaces the currency's code */
  TitleComponent?: ReactNode;
  /** Shown at the right edge */
  children?: ReactNode;
};

/** A card with a currency's logo and background. */
export function CurrencyCard({
  currency,
  onPress,
  iconSize = 28,
  TitleComponent = <Typography variant="h6">{currency}</Typography>,
  style,
  children,
  ...props
}: CurrencyCardProps) {
  return (
    <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} testID="currency-card">
      <PictureBackground source={getBackground(currency)} radius={32}>
        <HStack justifyContent="space-between" space={1} {...props} style={[styles.row, style]}>
          <HStack space={1} style={styles.title}>
            <Icon name={currency.toLowerCase()} size={iconSize} />
            {TitleComponent}
          </HStack>
          {children}
        </HStack>
      </PictureBackground>
    </Pressable>
  );
}

/**
 * The corner radius of 32 equals the `radius` given to PictureBackground; change both together, or
 * border and picture no longer line up.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    paddingHorizontal: 16,
    borderWidth: 4,
    borderStyle: 'solid',
    borderColor: theme.color.darkGray[200],
    borderRadius: 32,
  },
  title: { flexShrink: 1 },
});
