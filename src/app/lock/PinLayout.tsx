import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { LoginLayout } from '../../auth/layout/LoginLayout';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type PinLayoutProps = PropsWithChildren<{ title: string; message: string }>;

export function PinLayout({ title, message, children }: PinLayoutProps) {
  return (
    <LoginLayout contentContainerStyle={styles.content}>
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
  message: { minHeight: 48, textAlign: 'center' },
});
