import { createContext } from 'react';

type ConnectionTrouble = {
  /** The exchange can't be used, and the user sees the app: it comes back soon, or the status screen shows. */
  isWaiting: boolean;
  /** The status screen lies over the whole app. */
  isAppStatusShown: boolean;
};

export const ConnectionTroubleContext = createContext<ConnectionTrouble>({
  isWaiting: false,
  isAppStatusShown: false,
});
