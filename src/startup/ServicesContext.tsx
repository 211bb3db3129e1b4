import { createContext, type PropsWithChildren, useContext } from 'react';
import type { HistoryClient } from '../api-client/methods/HistoryClient';

type Services = { zolvantHistoryClient: HistoryClient };

const ServicesContext = createContext<Services | null>(null);

/** Provides its props as services to all screens below. */
export function ServicesProvider({ children, ...services }: PropsWithChildren<Services>) {
  return <ServicesContext value={services}>{children}</ServicesContext>;
}

export function useServices(): Services {
  const services = useContext(ServicesContext);
  if (!services) throw new Error('useServices must be used within ServicesProvider');
  return services;
}
