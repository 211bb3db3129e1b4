import { createContext, useContext } from 'react';
import type { PresentedSheet, SheetStack } from './SheetStack';

export const SheetStackContext = createContext<SheetStack | null>(null);
export const PresentedSheetContext = createContext<PresentedSheet | null>(null);

export function useSheetStack(): SheetStack {
  const stack = useContext(SheetStackContext);
  if (!stack) throw new Error('A sheet needs a SheetHost above it');
  return stack;
}

/** The sheet that the calling component is in. */
export function usePresentedSheet(): PresentedSheet {
  const sheet = useContext(PresentedSheetContext);
  if (!sheet) throw new Error('usePresentedSheet is for the content of a sheet');
  return sheet;
}
