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

/** The same list while its values are the same: a digit of an amount leaves the pickers alone. */
function useUnchanged<Value extends string | number>(values: Value[]): Value[] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the values
  return useMemo(() => values, [values.join(' ')]);
}
