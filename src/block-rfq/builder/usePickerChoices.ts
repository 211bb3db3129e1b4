import { useMemo } from 'react';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';
import { getAllowedExpiries, getAllowedStrikes } from './pickerChoices';

/** What the expiry picker of a leg offers. */
export function useBlockRfqExpiries(index: number): string[] {
  const builder = useBlockRfqBuilderContext();
  return useUnchanged(useMemo(() => getAllowedExpiries(builder, builder.market)[index] ?? [], [builder, index]));
}

/** What the strike picker of a leg offers. */
export function useBlockRfqStrikes(index: number): number[] {
  const builder = useBlockRfqBuilderContext();
  return useUnchanged(useMemo(() => getAllowedStrikes(builder, builder.market)[index] ?? [], [builder, index]));
}

/** Returns the same array while its values are equal, so that typing an amount doesn't re-render the pickers. */
function useUnchanged<Value extends string | number>(values: Value[]): Value[] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the values
  return useMemo(() => values, [values.join(' ')]);
}
