import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { useSetting } from '../../config/useSetting';
import { useLoaded } from '../../live/useLoaded';

const NONE: readonly string[] = [];

/** The makers that the exchange offers, and those of them that the user has chosen. */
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

  // Only once: what the user has taken out stays out when the list loads again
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
    /** To go on from later, here or in a draft. As long as nobody has chosen, it names none, which selects all. */
    choice: isUntouched ? preselected : selected,
    choose,
    toggle,
  };
}
