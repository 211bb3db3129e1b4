/*
 * Stacks a muted label above its content, giving a plain string the figure style and leaving other
 * nodes, such as a `StructurePrice`, to bring their own typography.
 */
import type { ReactNode } from 'react';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

/**
 * Format numbers to a string first: a bare number skips the text wrapper, and React Native can't
 * draw it outside a text element.
 */
type Props = { label: string; alignItems?: 'flex-start' | 'flex-end'; children: ReactNode; testID?: string };

/** A figure or a text below its label. */
export const LabelledFigure = ({ label, alignItems = 'flex-start', children, testID }: Props) => (
  <VStack alignItems={alignItems} style={{ flexShrink: 1 }} testID={testID}>
    <Typography variant="body5" color={theme.color.lightGray[200]}>
      {label}
    </Typography>
    {typeof children === 'string' ? <Typography variant="body4SemiBold">{children}</Typography> : children}
  </VStack>
);
