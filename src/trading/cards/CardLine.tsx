import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

/** A label and its values, which wrap on narrow phones. */
export const CardLine = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <HStack space={1} justifyContent="space-between" style={styles.line}>
    {typeof label === 'string' ? <Typography color={theme.color.lightGray[200]}>{label}</Typography> : label}
    <HStack space={0.5}>{children}</HStack>
  </HStack>
);

const styles = StyleSheet.create({ line: { flexWrap: 'wrap' } });
