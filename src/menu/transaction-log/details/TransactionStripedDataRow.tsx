/*
 * Gives the striped rows of the details their small text, so callers pass just the data.
 */
import type { ComponentProps } from 'react';
import { StripedDataRow } from '../../../design-system/lists/StripedDataRow';

export type TransactionStripedDataRowProps = Pick<
  ComponentProps<typeof StripedDataRow>,
  'value' | 'decimals' | 'unit' | 'color' | 'index' | 'ValueComponent'
> & { label: string };

const SMALL = { variant: 'body3' } as const;
// Wraps a long value rather than its label
const LABEL = { ...SMALL, style: { flexShrink: 0, marginRight: 8 } } as const;

/**
 * The text props come after the spread, so they win over any in props.
 */
export const TransactionStripedDataRow = (props: TransactionStripedDataRowProps) => (
  <StripedDataRow {...props} labelProps={LABEL} valueProps={SMALL} />
);
