import { createContext } from 'react';

/** Whether something modal covers the component. Until it is gone, the component must ignore keys and buttons. */
export const CoveredContext = createContext(false);
