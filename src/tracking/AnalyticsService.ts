/*
 * Separates the code that reports from the service behind it, so that a test can pass a plain
 * object of functions.
 */
import type { AnalyticsProperties } from './AnalyticsClient';

export type AnalyticsService = {
  init: () => void;
  /** Assigns all later events to this profile. */
  identifyProfile: (id: string) => void;
  resetProfile: () => void;
  setProfileProperties: (properties: AnalyticsProperties) => void;
  setMainAccountId: (id: string) => void;
  trackEvent: (name: string, properties?: AnalyticsProperties) => void;
};
