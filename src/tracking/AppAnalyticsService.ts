/*
 * Passes the calls of the app on to an AnalyticsClient of its own. The constructor only stores the
 * settings; init hands the address to the client, and until then the client drops what it is
 * given. The members are arrow functions, so they keep their this when passed on alone, as the
 * effect cleanup in useAnalyticsProfileIdentifier does with resetProfile.
 */
import type { AppConfig } from '../config/createConfig';
import { AnalyticsClient } from './AnalyticsClient';
import type { AnalyticsService } from './AnalyticsService';

export class AppAnalyticsService implements AnalyticsService {
  private readonly client: AnalyticsClient;
  private readonly serverAddress: string;

  constructor({ config }: { config: Pick<AppConfig, 'analytics'> }) {
    this.client = new AnalyticsClient(config.analytics.projectToken);
    this.serverAddress = config.analytics.apiHost;
  }

  readonly init: AnalyticsService['init'] = () => {
    // Fails at startup, as the client itself would drop each entry without a word.
    if (!this.serverAddress) throw new Error('Analytics has not been initialised correctly: no server address');
    this.client.start(this.serverAddress);
  };

  readonly identifyProfile: AnalyticsService['identifyProfile'] = (id) => this.client.identify(id);
  readonly resetProfile: AnalyticsService['resetProfile'] = () => this.client.reset();
  readonly setProfileProperties: AnalyticsService['setProfileProperties'] = (properties) =>
    this.client.setProfileProperties(properties);
  /**
   * Sent as a group entry, not as a profile property: for the id 7 the body holds the group
   * main_account_id and the id 7.
   */
  readonly setMainAccountId: AnalyticsService['setMainAccountId'] = (id) => this.client.setGroup('main_account_id', id);
  readonly trackEvent: AnalyticsService['trackEvent'] = (name, properties) => this.client.track(name, properties);
}
