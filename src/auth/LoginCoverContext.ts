import { createContext } from 'react';

/** Covers the login screens while one of them logs in. */
export const LoginCoverContext = createContext<(isCovered: boolean) => void>(() => {});
