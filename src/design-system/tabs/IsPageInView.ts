import { createContext } from 'react';

/** Whether the page of a pager is the one that shows. The others may be slow. */
export const IsPageInView = createContext(true);
