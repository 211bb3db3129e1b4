import type { ComponentProps } from 'react';
import { StripedDataRow } from '../../../design-system/lists/StripedDataRow';

export type TransactionStripedDataRowProps = Pick<
  ComponentProps<typeof StripedDataRow>,
  'value' | 'decimals' | 'unit' | 'color' | 'index' | 'ValueComponent'
> & { label: string };

const SMALL = { variant: 'body3' } as const;
// A long value takes another line before its label does
const LABEL = { ...SMALL, style: { flexShrink: 0, marginRight: 8 } } as const;

/** A figure of an entry. */
export const TransactionStripedDataRow = (props: TransactionStripedDataRowProps) => (
  <StripedDataRow {...props} labelProps={LABEL} valueProps={SMALL} />
);
