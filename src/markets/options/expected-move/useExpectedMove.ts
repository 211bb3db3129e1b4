/*
 * Shares one expected move through React context; the hook throws when no provider above it has
 * supplied a value.
 */
import { createContext, useContext } from 'react';
import type { ExpectedMove } from '../types';

export const ExpectedMoveContext = createContext<ExpectedMove | undefined>(undefined);

export function useExpectedMove(): ExpectedMove {
  const value = useContext(ExpectedMoveContext);
  if (!value) throw new Error('useExpectedMove should be used within ExpectedMoveProvider');
  return value;
}
