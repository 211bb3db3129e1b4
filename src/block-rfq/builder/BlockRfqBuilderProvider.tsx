import { createContext, type PropsWithChildren, useContext } from 'react';
import { useBlockRfqBuilder } from './useBlockRfqBuilder';

export type BlockRfqBuilderContextValue = ReturnType<typeof useBlockRfqBuilder>;

export const BlockRfqLegsCreationContext = createContext<BlockRfqBuilderContextValue | null>(null);

type Props = PropsWithChildren<Parameters<typeof useBlockRfqBuilder>[0]>;

/** Holds the RFQ under construction for all parts of its screen. */
export default function BlockRfqBuilderProvider({ children, ...initial }: Props) {
  return (
    <BlockRfqLegsCreationContext.Provider value={useBlockRfqBuilder(initial)}>
      {children}
    </BlockRfqLegsCreationContext.Provider>
  );
}

export function useBlockRfqBuilderContext(): BlockRfqBuilderContextValue {
  const value = useContext(BlockRfqLegsCreationContext);
  if (!value) throw new Error('useBlockRfqCreationContext must be used within BlockRfqLegsCreationProvider');
  return value;
}
