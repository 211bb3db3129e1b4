import { useMemo } from 'react';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';
import { getAllowedExpiries, getAllowedStrikes } from './slotWindows';

/** What the expiry picker of each leg offers. */
export function useBlockRfqExpiries(): string[][] {
  const builder = useBlockRfqBuilderContext();
  return useMemo(() => getAllowedExpiries(builder, builder.market), [builder]);
}

/** What the strike picker of each leg offers. */
export function useBlockRfqStrikes(): number[][] {
  const builder = useBlockRfqBuilderContext();
  return useMemo(() => getAllowedStrikes(builder, builder.market), [builder]);
}
