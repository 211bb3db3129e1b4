/*
 * Stands in for the real service when startAnalytics finds no project token, so callers need no
 * check of their own. Each member passes its name and arguments to say, which alone decides
 * whether they reach the console. As the members are fields of the instance, startApp can replace
 * trackEvent on one object to record the events.
 */
import type { AppConfig } from '../config/createConfig';
import type { AnalyticsService } from './AnalyticsService';

/** Sends nothing. With `debug`, it logs each call. */
export class DummyAnalyticsService implements AnalyticsService {
  private readonly debug: boolean;

  constructor({ config }: { config: Pick<AppConfig, 'analytics'> }) {
    this.debug = config.analytics.debug;
  }

  readonly init: AnalyticsService['init'] = () => this.say('init', 'Dummy Analytics service has been initialized');
  readonly identifyProfile: AnalyticsService['identifyProfile'] = (id) => this.say('identifyProfile', id);
  readonly resetProfile: AnalyticsService['resetProfile'] = () => this.say('resetProfile');
  readonly setProfileProperties: AnalyticsService['setProfileProperties'] = (properties = {}) =>
    this.say('setProfileProperties', properties);
  readonly setMainAccountId: AnalyticsService['setMainAccountId'] = (id) => this.say('setMainAccountId', id);
  /**
   * The default keeps undefined out of the log: app_start without properties is logged with an
   * empty object.
   */
  readonly trackEvent: AnalyticsService['trackEvent'] = (name, properties = {}) =>
    this.say('trackEvent', name, properties);

  private say(...words: unknown[]): void {
    if (this.debug) console.info(...words);
  }
}
