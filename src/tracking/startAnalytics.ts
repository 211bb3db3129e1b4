import type { AppConfig } from '../config/createConfig';
import type { AnalyticsService } from './AnalyticsService';
import { AppAnalyticsService } from './AppAnalyticsService';
import { DummyAnalyticsService } from './DummyAnalyticsService';

/** Creates the app's analytics service. Without a project token, nothing is sent. */
export function startAnalytics(config: Pick<AppConfig, 'analytics'>): AnalyticsService {
  const Service = config.analytics.projectToken ? AppAnalyticsService : DummyAnalyticsService;
  const service = new Service({ config });
  service.init();
  return service;
}
