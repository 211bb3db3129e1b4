import { createContext } from 'react';

type ConnectionTrouble = {
  /** The exchange can't be reached while the app is in use. If that lasts, the status screen opens. */
  isWaiting: boolean;
  /** The status screen covers the whole app. */
  isAppStatusShown: boolean;
};

export const ConnectionTroubleContext = createContext<ConnectionTrouble>({
  isWaiting: false,
  isAppStatusShown: false,
});
