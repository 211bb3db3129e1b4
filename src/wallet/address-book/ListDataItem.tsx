/*
 * Lays out an address book entry in two lines: confirmation icon, name and status above, whitelist
 * tag and address below. It is display only and takes everything from the entry and the optional
 * whitelist. The status part works out its own text and colour, apart from the dimming of name and
 * address.
 */
import { StyleSheet } from 'react-native';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Dot } from '../Dot';
import { ConfirmationIcon } from './ConfirmationIcon';
import { entryName } from './entryName';
import { formatAddedTime } from './formatAddedTime';
import { type Whitelist, WhitelistedTag } from './WhitelistedTag';

const { attention, lightGray } = theme.color;

/** The name, address and status in a row of the address book. */
export function ListDataItem({ entry, whitelist }: { entry: AddressBookEntryRecord; whitelist?: Whitelist }) {
  const { address, status, requires_confirmation } = entry;
  // Waiting entries are dimmed. Missing information doesn't dim them, as such rows can still be
  // pressed to complete them.
  const color = status === 'waiting' ? lightGray[80] : lightGray[0];
  return (
    <VStack space={0.5}>
      <HStack justifyContent="space-between" space={1}>
        <HStack space={0.5} style={styles.name}>
          <ConfirmationIcon isRequired={requires_confirmation} />
          <Typography variant="body1SemiBold" color={color} numberOfLines={1} style={styles.name}>
            {entryName(entry)}
          </Typography>
        </HStack>
        <EntryStatus entry={entry} />
      </HStack>
      <HStack space={0.5}>
        {whitelist && <WhitelistedTag address={address} {...whitelist} />}
        <Typography variant="body3" color={color} numberOfLines={1} style={styles.address}>
          {address}
        </Typography>
      </HStack>
    </VStack>
  );
}

/**
 * Missing information gets a warning icon, everything else a dot. Both cases that hold an address
 * back, missing information and waiting, use the attention colour.
 */
function EntryStatus({ entry: { info_required, status, creation_timestamp } }: { entry: AddressBookEntryRecord }) {
  const isWaiting = status === 'waiting';
  const color = info_required || isWaiting ? attention[200] : lightGray[80];
  // The order sets the priority: an entry that is waiting and also lacks information reads as
  // information required. The time it was added appears for confirmed and ready entries; with any
  // other status the text is empty and just the dot remains.
  const text = info_required
    ? t('AddressBook.infoRequired')
    : isWaiting
      ? t('AddressBook.pendingAddress')
      : status === 'confirmed' || status === 'ready'
        ? formatAddedTime(creation_timestamp)
        : '';
  return (
    <HStack space={0.5}>
      {info_required ? <Icon name="warning" size={12} color={color} /> : <Dot size={4} color={color} />}
      <Typography variant="helperText" color={color}>
        {text}
      </Typography>
    </HStack>
  );
}

/**
 * Without flexShrink on both the inner row and the text, a long name would push the status aside
 * instead of being cut off.
 */
const styles = StyleSheet.create({ name: { flexShrink: 1 }, address: { flex: 1 } });
