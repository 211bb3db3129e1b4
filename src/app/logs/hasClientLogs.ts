import type { AppConfig } from '../../config/createConfig';

/** Whether developers can read what the client reports. Never in the builds of the stores. */
export const hasClientLogs = ({ appEnv, featureToggles }: AppConfig) =>
  featureToggles.isZolvantClientLoggerEnabled && appEnv !== 'prod';
