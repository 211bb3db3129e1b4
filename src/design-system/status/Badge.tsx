import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

interface BadgeProps {
  label: ReactNode;
  labelProps?: TypographyProps;
  variant?: 'default' | 'transparent';
  style?: StyleProp<ViewStyle>;
}

export function Badge({ label, labelProps, variant = 'default', style }: BadgeProps) {
  return (
    <View style={[styles.badge, variant === 'default' ? styles.filled : styles.transparent, style]}>
      <Typography variant="helperTextSemiBold" {...labelProps}>
        {label}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, borderRadius: 8, paddingVertical: 0.8, paddingHorizontal: 6 },
  filled: { borderColor: theme.color.darkGray[20], backgroundColor: theme.color.darkGray[200] },
  transparent: { borderColor: theme.color.lightGray[200], backgroundColor: 'transparent' },
});
