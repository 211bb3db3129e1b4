import { createContext } from 'react';

export type PositionSheet = 'details' | 'limit' | 'market' | 'share';

/** Opens a sheet about the position in an instrument. Its value never changes. */
export const PositionSheetsContext = createContext<(instrumentName: string, sheet: PositionSheet) => void>(() => {});
