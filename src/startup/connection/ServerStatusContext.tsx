import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';

type ServerStatus = {
  /** HTTP status that the exchange returned after the last break. 200 again after a reconnect. */
  serverStatus: number;
  /** The exchange closed the connection after too many requests. */
  requestsOverLimit: boolean;
  setServerStatus: (status: number) => void;
  setRequestsOverLimit: (isOverLimit: boolean) => void;
};

const ServerStatusContext = createContext<ServerStatus | null>(null);

export function ServerStatusProvider({ children }: PropsWithChildren) {
  const [serverStatus, setServerStatus] = useState(200);
  const [requestsOverLimit, setRequestsOverLimit] = useState(false);
  const value = useMemo(
    () => ({ serverStatus, requestsOverLimit, setServerStatus, setRequestsOverLimit }),
    [serverStatus, requestsOverLimit],
  );
  return <ServerStatusContext value={value}>{children}</ServerStatusContext>;
}

export function useServerStatus(): ServerStatus {
  const status = useContext(ServerStatusContext);
  if (!status) throw new Error('useServerStatus must be used within a ServerStatusProvider');
  return status;
}
