import type { AppConfig } from '../../config/createConfig';

/** Whether developers can read the client's log. Never in builds for the app stores. */
export const hasClientLogs = ({ appEnv, featureToggles }: AppConfig) =>
  featureToggles.isZolvantClientLoggerEnabled && appEnv !== 'prod';
