import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { useLoaded } from '../../live/useLoaded';

const NONE: readonly string[] = [];

/** The makers at the exchange, and the user's selection of them. */
export function useMakerSelection(preselected: readonly string[] = NONE) {
  const {
    value: makers = NONE,
    status,
    reload,
  } = useLoaded((client) => client.getBlockRfqMakers(), [], {
    failure: 'The makers were not loaded',
    isPrivate: true,
  });
  useFocusEffect(useCallback(() => void reload(), [reload]));

  // Only once, so that makers whom the user has deselected stay out when the list reloads
  const [{ chosen, wereAllChosen }, setChosen] = useState<{ chosen?: readonly string[]; wereAllChosen?: boolean }>({});
  const choose = (names: readonly string[]) => {
    // "Select all" must not select nobody while the makers are loading
    if (makers.length === 0) return;
    setChosen({ chosen: names, wereAllChosen: makers.every((name) => names.includes(name)) });
  };
  if (!chosen) choose(preselected.length > 0 ? preselected : makers);
  // Names that aren't offered are left out, but stay chosen: without them, an RFQ for one maker would go to all
  const selected = useMemo(() => (chosen ?? NONE).filter((name) => makers.includes(name)), [chosen, makers]);

  const [, saveSelected] = useSetting('selectedMakers');
  useFocusEffect(
    useCallback(() => {
      if (chosen) saveSelected([...chosen]);
    }, [chosen, saveSelected]),
  );
  const toggle = (name: string) =>
    choose(selected.includes(name) ? selected.filter((other) => other !== name) : [...selected, name]);

  // Not if the others are only missing from the list: an RFQ for all makers would reach them, too
  const areAllSelected = !!wereAllChosen && selected.length > 0 && selected.length === makers.length;
  const isUntouched = !chosen || (areAllSelected && preselected.length === 0);

  return {
    makers,
    status,
    selected,
    areAllSelected,
    /**
     * What to preselect next time, here or from a draft. It stays as it was given until the user changes the selection:
     * an empty list selects all makers.
     */
    choice: isUntouched ? preselected : chosen,
    choose,
    toggle,
  };
}
