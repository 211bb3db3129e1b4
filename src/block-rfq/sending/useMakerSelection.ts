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
  const [chosen, choose] = useState<readonly string[]>();
  if (!chosen && makers.length > 0) {
    const known = preselected.filter((name) => makers.includes(name));
    choose(known.length > 0 ? known : makers);
  }
  // Names that are no longer offered drop out
  const selected = useMemo(() => (chosen ?? NONE).filter((name) => makers.includes(name)), [chosen, makers]);
  const isChosen = chosen !== undefined;

  const [, saveSelected] = useSetting('selectedMakers');
  useFocusEffect(
    useCallback(() => {
      if (isChosen) saveSelected([...selected]);
    }, [isChosen, selected, saveSelected]),
  );
  const toggle = (name: string) =>
    choose(selected.includes(name) ? selected.filter((other) => other !== name) : [...selected, name]);

  const areAllSelected = selected.length > 0 && selected.length === makers.length;
  const isUntouched = !isChosen || (areAllSelected && preselected.length === 0);

  return {
    makers,
    status,
    selected,
    areAllSelected,
    /**
     * What to preselect next time, here or from a draft. It stays as it was given until the user changes the selection:
     * an empty list selects all makers.
     */
    choice: isUntouched ? preselected : selected,
    choose,
    toggle,
  };
}
