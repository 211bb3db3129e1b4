import { createContext } from 'react';

/** Whether the lock or the status screen lies over the whole app, which may take hours. */
export const AppCoveredContext = createContext(false);
