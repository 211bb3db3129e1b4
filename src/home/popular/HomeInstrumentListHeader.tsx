/*
 * Labels the two columns above the popular instruments: name and volume first, then price and
 * 24-hour change, in the order in which the rows stack them.
 */
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';

export const HomeInstrumentListHeader = () => (
  <ListHeader>
    <ListHeaderItem text={`${t('homeInstrumentHeader.name')} / ${t('homeInstrumentHeader.volume')}`} />
    <ListHeaderItem text={`${t('homeInstrumentHeader.price')} / 24h%`} />
  </ListHeader>
);
