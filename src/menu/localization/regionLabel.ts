/*
 * Translates a region for display; anything but ASIA gets the global label.
 */
import { ENVIRONMENTS, type Region } from '../../config/environments';
import { t } from '../../i18n/translate';

export const regionLabel = (region: Region) =>
  t(region === ENVIRONMENTS.ASIA ? 'AccountMenu.asia' : 'AccountMenu.global');
