import { useCallback } from 'react';
import { Screens, useAppNavigation } from '../../navigation/routes';

/** Opens the instrument of a name in the stack that is open. */
export function useOpenInstrument(): (instrumentName: string) => void {
  const navigation = useAppNavigation();
  return useCallback((instrumentName) => navigation.navigate(Screens.Instrument, { instrumentName }), [navigation]);
}
