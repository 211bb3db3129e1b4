/*
 * Lists the saved addresses in a frame that grows with its content up to half the window height.
 * Rows report selection and removal to the caller, and a footer row for adding appears if the
 * login has write access. For currencies that require whitelisting, the lookup results are passed
 * down to the rows, and a failed lookup also raises a toast. With no addresses, the list shows a
 * loader, an error or an empty message, depending on status.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { LegendList } from '../../design-system/lists/LegendList';
import { Pressable } from '../../design-system/press/Pressable';
import { DelayedLoader } from '../../design-system/status/DelayedLoader';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useToast } from '../../store/toasts/useToast';
import { useWalletWriteAccess } from '../useWalletWriteAccess';
import { AddressListItem } from './AddressListItem';
import { ListAddAddressItem } from './ListAddAddressItem';
import type { AddressBook } from './useAddressBook';
import { useWhitelistedAddresses } from './useWhitelistedAddresses';

/**
 * The data and handlers come from the address book hook, except for removal, which here returns
 * nothing: the list doesn't wait for it or learn its outcome.
 */
export type AddressBookListProps = Pick<AddressBook, 'addressBook' | 'status' | 'onSelectAddress' | 'onAddAddress'> & {
  currency: string;
  onRemoveAddress: (address: string) => void;
};

/** px, used until the rows have been measured */
const ROW_HEIGHT = 60;

export function AddressBookList({
  addressBook,
  status,
  onSelectAddress,
  onAddAddress,
  onRemoveAddress,
  currency,
}: AddressBookListProps) {
  const { whitelistApi } = useConfig();
  const { isTestnet } = useEnvironment();
  const { showToast } = useToast();
  // Controls the footer as well as the rows' press and swipe actions. It is part of extraData, so
  // rows already drawn update when it changes.
  const isEditable = useWalletWriteAccess();
  // Hooks can't be called conditionally, so this one runs for every currency; the results are
  // dropped below where whitelisting is not required.
  const { whitelistedAddresses, whitelistedAddressesFailed } = useWhitelistedAddresses({
    addressBook,
    currency,
    whitelistApi: isTestnet ? whitelistApi.testnet : whitelistApi.mainnet,
  });
  const isWhitelistingRequired = getCurrencySettings(currency).requireWhitelistedAddress;
  // Undefined makes the rows leave out the whitelist tag altogether, which differs from showing an
  // address as not whitelisted.
  const whitelist = isWhitelistingRequired ? { whitelistedAddresses, whitelistedAddressesFailed } : undefined;

  // Every lookup creates a new set, so that each failure shows its own toast
  useEffect(() => {
    // An empty set means that no lookup has failed, so there is nothing to report.
    if (whitelistedAddressesFailed.size === 0) return;
    showToast({ variant: 'error', bottomText: t('AddressBookDrawer.whitelistApiError') });
  }, [whitelistedAddressesFailed, showToast]);

  // Read on each render, so the limit follows a rotation or resize. With a window height of 800
  // the list gets at most 400 and scrolls beyond that.
  const maxHeight = useWindowDimensions().height / 2;
  // The extra row stands for the footer, or for the empty message: 3 addresses start at (3 + 1) *
  // 60 = 240, none at 60. This is just the first value; onContentSizeChange replaces it with the
  // measured height, also when rows are added or removed later.
  const [height, setHeight] = useState((addressBook.length + 1) * ROW_HEIGHT);

  return (
    <View style={[styles.frame, { height: Math.min(height, maxHeight) }]}>
      <LegendList
        data={addressBook}
        extraData={[whitelist, isEditable]}
        keyExtractor={({ address }) => address}
        renderItem={({ item }) => (
          <AddressListItem
            key={item.address}
            {...{ entry: item, onSelectAddress, onRemoveAddress, whitelist, isEditable }}
          />
        )}
        ListEmptyComponent={
          <View style={styles.row}>
            {status === 'loading' ? (
              <DelayedLoader style={styles.loader} />
            ) : (
              <Typography>{t(status === 'failed' ? 'PullToRefresh.error' : 'NoMatchingResult.nothingHere')}</Typography>
            )}
          </View>
        }
        withoutTopInset
        ListFooterComponent={
          isEditable ? (
            <Pressable role="button" onPress={onAddAddress} style={styles.row} testID="address-book.add">
              <ListAddAddressItem />
            </Pressable>
          ) : undefined
        }
        withoutBottomInset
        onContentSizeChange={(_, contentHeight) => setHeight(contentHeight)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 8, overflow: 'hidden' },
  loader: { width: 20, height: 20 },
  row: { minHeight: 52, padding: 16, backgroundColor: theme.color.darkGray[60] },
});
