import { createContext } from 'react';

/** Whether the page of a pager is the visible one. The others may update slowly. */
export const IsPageInView = createContext(true);
