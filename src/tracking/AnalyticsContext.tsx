/*
 * Hands one analytics service down the component tree, so that hooks can report without importing
 * a particular service.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import type { AnalyticsService } from './AnalyticsService';

/**
 * The null default marks a missing provider, which useAnalytics turns into an error.
 */
const AnalyticsContext = createContext<AnalyticsService | null>(null);

export function AnalyticsProvider({ service, children }: PropsWithChildren<{ service: AnalyticsService }>) {
  return <AnalyticsContext value={service}>{children}</AnalyticsContext>;
}

export function useAnalytics(): AnalyticsService {
  const service = useContext(AnalyticsContext);
  if (!service) throw new Error('useAnalytics must be used within AnalyticsProvider');
  return service;
}
