import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { HStack, type StackProps } from '../design-system/layout/HStack';
import { Icon } from '../design-system/press/Icon';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { getBackground } from './getBackground';

type CurrencyCardProps = StackProps & {
  currency: string;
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
      <ImageBackground source={getBackground(currency)} imageStyle={styles.picture}>
        <HStack justifyContent="space-between" space={1} {...props} style={[styles.row, style]}>
          <HStack space={1} style={styles.title}>
            <Icon name={currency.toLowerCase()} size={iconSize} />
            {TitleComponent}
          </HStack>
          {children}
        </HStack>
      </ImageBackground>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Without a size, browsers show the image at its original size
  picture: { width: '100%', height: '100%', borderRadius: 32 },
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
