/*
 * Passes the steps on to the browser's history, or 0 while the caller is covered, which withdraws
 * its listener.
 */
import { useContext } from 'react';
import { CoveredContext } from '../modal/CoveredContext';
import { useBrowserBackButton } from './useBrowserBackButton';

export function useBackButton(steps: number, onPress: () => void): void {
  useBrowserBackButton(useContext(CoveredContext) ? 0 : steps, onPress);
}
