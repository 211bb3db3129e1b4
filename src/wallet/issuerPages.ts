/*
 * Takes the investor page addresses of two currencies from the build settings.
 */
import { buildSettings } from '../config/buildSettings';

export const USYC_WARNING_URL = buildSettings.usycInvestorsUrl;
export const BUIDL_WARNING_URL = buildSettings.buidlInvestorsUrl;
