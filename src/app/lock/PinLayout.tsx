import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoginLayout } from '../../auth/LoginLayout';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type PinLayoutProps = PropsWithChildren<{
  title: string;
  message: string;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
}>;

export function PinLayout({ title, message, headerLeft, headerRight, children }: PinLayoutProps) {
  const { top } = useSafeAreaInsets();
  return (
    <LoginLayout contentContainerStyle={styles.content}>
      <HStack justifyContent="space-between" style={[styles.header, { top }]}>
        <View>{headerLeft}</View>
        <View>{headerRight}</View>
      </HStack>
      <Typography variant="h3">{title}</Typography>
      <VStack space={4} alignItems="center">
        <Typography variant="body2" color={theme.color.lightGray[80]} aria-live="polite" style={styles.message}>
          {message}
        </Typography>
        {children}
      </VStack>
    </LoginLayout>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: theme.space(20), gap: theme.space(3) },
  header: { position: 'absolute', left: 12, right: 12, height: 56 },
  message: { minHeight: 48, textAlign: 'center' },
});
