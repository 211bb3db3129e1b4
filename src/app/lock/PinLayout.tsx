/*
 * Lays out the screens that set or ask for a PIN: a header, a title, a message and, as children,
 * the field or button. It also has the message spoken when it changes or an attempt fails.
 */
import { type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoginLayout } from '../../auth/LoginLayout';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { announce } from '../../platform/speech/announce';

type PinLayoutProps = PropsWithChildren<{
  title: string;
  message: string;
  /** With each new one, screen readers say the message again */
  attempt?: number;
  /**
   * Either side may be left out. Its empty View is still rendered, so the other side keeps its
   * place.
   */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
}>;

export function PinLayout({ title, message, attempt, headerLeft, headerRight, children }: PinLayoutProps) {
  const { top } = useSafeAreaInsets();

  // At first, screen readers say the label of the field, which is the same
  const hasOpened = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt counts
  useEffect(() => {
    // The first run just sets the flag below. After a second wrong PIN the message is the same,
    // and only the new attempt makes the effect run again.
    if (hasOpened.current) announce(message);
    hasOpened.current = true;
  }, [message, attempt]);

  return (
    <LoginLayout contentContainerStyle={styles.content}>
      <HStack justifyContent="space-between" style={[styles.header, { top }]}>
        <View>{headerLeft}</View>
        <View>{headerRight}</View>
      </HStack>
      <Typography variant="h3">{title}</Typography>
      <VStack space={4} alignItems="center">
        <View role="status" style={styles.message}>
          <Typography key={attempt} variant="body2" color={theme.color.lightGray[80]} style={styles.centred}>
            {message}
          </Typography>
        </View>
        {children}
      </VStack>
    </LoginLayout>
  );
}

/**
 * The header is out of the flow, so the content's top padding has to leave room for it. The
 * message's minimum height keeps the field in place when the text wraps within it.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: theme.space(20), gap: theme.space(3) },
  header: { position: 'absolute', left: 12, right: 12, height: 56 },
  message: { minHeight: 48 },
  centred: { textAlign: 'center' },
});
