/*
 * Turns address book entries that are not usable yet into one warning with a line of text for
 * each. The caller filters the entries and leaves the alert out when there are none, because an
 * empty list would still show the title.
 */
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { VStack } from '../../design-system/layout/VStack';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { formatUtcDate } from './formatUtcDate';

/**
 * An address locked by an admin waits for an approval, so its text has no time. For other statuses
 * the text names the UTC time made from waiting_timestamp, which becomes an empty string if that
 * is missing or 0.
 */
function describe({ address, currency, status, waiting_timestamp }: AddressBookEntryRecord): string {
  if (status === 'admin_locked') return t('AddressBookAlert.adminApproval', { address, currency });
  const withdrawalAvailableUTC = formatUtcDate(waiting_timestamp);
  return t('AddressBookAlert.withdrawalAddressAvailable', { address, currency, withdrawalAvailableUTC });
}

export const AddressBookAlert = ({ addressBook }: { addressBook: AddressBookEntryRecord[] }) => (
  <Alert
    variant="warning"
    iconName="warning"
    title={t('AddressBookAlert.addressBookUpdate')}
    DescriptionComponent={
      <VStack space={1}>
        {addressBook.map((entry) => (
          <Typography key={`${entry.currency} ${entry.address}`} variant="body3">
            {describe(entry)}
          </Typography>
        ))}
      </VStack>
    }
  />
);
