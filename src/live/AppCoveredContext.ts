import { createContext } from 'react';

/** Whether the lock or the status screen covers the whole app, possibly for hours. */
export const AppCoveredContext = createContext(false);
