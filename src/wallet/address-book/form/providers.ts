import type { VaspRecord } from '../../../api-client/types/wallet';
import { t } from '../../../i18n/translate';

/** Stands for a provider that is not on the list; the user types its name. */
export const OTHER_PROVIDER: VaspRecord = {
  // A getter, as the language is not known yet when this module loads
  get name() {
    return t('accountScreen.common.other');
  },
  did: 'other',
  jurisdictions: 'new',
  website: '',
};

export const isOtherProvider = (provider: VaspRecord | null): boolean => provider?.did === OTHER_PROVIDER.did;
