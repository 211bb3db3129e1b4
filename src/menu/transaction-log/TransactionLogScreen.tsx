import { HeaderWithSearch } from '../../design-system/header/HeaderWithSearch';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';

export const TransactionLogScreen = () => (
  <Screen header={<HeaderWithSearch placeholder={t('transactionLog.search')} />} />
);
