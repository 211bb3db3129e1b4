import type { AppConfig } from '../config/createConfig';
import type { AnalyticsService } from './AnalyticsService';
import { AppAnalyticsService } from './AppAnalyticsService';
import { DummyAnalyticsService } from './DummyAnalyticsService';

/** The one service of a run. Without a project token nothing leaves the device. */
export function startAnalytics(config: Pick<AppConfig, 'analytics'>): AnalyticsService {
  const Service = config.analytics.projectToken ? AppAnalyticsService : DummyAnalyticsService;
  const service = new Service({ config });
  service.init();
  return service;
}
