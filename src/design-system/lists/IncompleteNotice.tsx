import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import { Alert } from '../status/Alert';
import { DelayedLoader } from '../status/DelayedLoader';

/** Above rows that were reported before their list has loaded: nobody must take them for all. */
export const IncompleteNotice = ({ status }: { status: LoadStatus }) =>
  status === 'failed' ? (
    <Alert iconName="warning" title={t('IncompleteNotice.failed')} />
  ) : (
    status === 'loading' && <DelayedLoader />
  );
