/*
 * Sets a small dot beside whatever content the caller passes in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { theme } from '../design-system/theme/theme';
import { Dot } from './Dot';

/** One item of a bulleted list. */
export const WalletInfoItem = ({ TextComponent }: { TextComponent: ReactNode }) => (
  <HStack space={1} alignItems="flex-start">
    <Dot size={6} color={theme.color.primary[200]} style={styles.dot} />
    <View style={styles.text}>{TextComponent}</View>
  </HStack>
);

const styles = StyleSheet.create({ dot: { marginTop: 16 }, text: { flexShrink: 1, maxWidth: '95%', paddingTop: 8 } });
