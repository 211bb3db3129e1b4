import { useCallback } from 'react';
import { Screens, useAppNavigation } from '../../navigation/routes';

/** Opens an instrument in the current navigation stack. */
export function useOpenInstrument(): (instrumentName: string) => void {
  const navigation = useAppNavigation();
  return useCallback((instrumentName) => navigation.navigate(Screens.Instrument, { instrumentName }), [navigation]);
}
