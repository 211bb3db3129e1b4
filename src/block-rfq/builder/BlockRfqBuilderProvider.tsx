/*
 * Runs the builder hook once per provider and hands its result down through a context, so that all
 * descendants work on the same RFQ. Descendants read it with useBlockRfqBuilderContext, which
 * throws outside a provider.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { useBlockRfqBuilder } from './useBlockRfqBuilder';

/**
 * Derived from the hook, so a change of its result reaches the consumers' types without an edit
 * here.
 */
export type BlockRfqBuilderContextValue = ReturnType<typeof useBlockRfqBuilder>;

export const BlockRfqLegsCreationContext = createContext<BlockRfqBuilderContextValue | null>(null);

type Props = PropsWithChildren<Parameters<typeof useBlockRfqBuilder>[0]>;

/** Shares the RFQ that is being built with all parts of the create screen. */
export default function BlockRfqBuilderProvider({ children, ...initial }: Props) {
  return (
    <BlockRfqLegsCreationContext.Provider value={useBlockRfqBuilder(initial)}>
      {children}
    </BlockRfqLegsCreationContext.Provider>
  );
}

export function useBlockRfqBuilderContext(): BlockRfqBuilderContextValue {
  const value = useContext(BlockRfqLegsCreationContext);
  // null is the context's default and can only mean that no provider is mounted above the caller.
  if (!value) throw new Error('useBlockRfqCreationContext must be used within BlockRfqLegsCreationProvider');
  return value;
}
