import { createContext } from 'react';

/** Whether something lies over the caller that has to be dealt with first. Until then no key and no button is for it. */
export const CoveredContext = createContext(false);
