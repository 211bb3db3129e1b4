import type { VaspRecord } from '../../../api-client/types/wallet.ts';
import { t } from '../../../i18n/translate';

const OTHER_DID = 'other';

/** A provider that is not on the list: the user types its name. */
export const getOther = (): VaspRecord => ({
  name: t('accountScreen.common.other'),
  did: OTHER_DID,
  jurisdictions: 'new',
  website: '',
});

export const isOther = (provider: VaspRecord | null): boolean => provider?.did === OTHER_DID;
