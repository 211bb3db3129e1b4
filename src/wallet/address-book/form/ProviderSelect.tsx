/*
 * Shows the chosen provider on a button that opens a bottom sheet with a search field and the
 * matching providers. Whether the sheet is open and what is searched are local state; the choice
 * itself belongs to the caller. A press on a row passes the provider to `onSelect` and closes the
 * sheet, and the new choice returns as `provider`.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VaspRecord } from '../../../api-client/types/wallet';
import { SearchInput } from '../../../design-system/inputs/SearchInput';
import { Spacer } from '../../../design-system/layout/Spacer';
import { Pressable } from '../../../design-system/press/Pressable';
import { BottomSheetSelect } from '../../../design-system/select/BottomSheetSelect';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { ZolvantLoader } from '../../../design-system/status/ZolvantLoader';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';

type ProviderSelectProps = {
  /**
   * Null leaves the button without a value. The provider needn't be among the options: its name is
   * shown all the same.
   */
  provider: VaspRecord | null;
  onSelect: (provider: VaspRecord) => void;
  /**
   * Each `did` must be unique, as it serves as the key of the row and as part of its test ID.
   */
  providerOptions: VaspRecord[];
  isDisabled?: boolean;
  /** No screen sets it. */
  isLoadingProviders?: boolean;
};

/** Opens a searchable list of providers. */
export function ProviderSelect({
  provider,
  onSelect,
  providerOptions,
  isDisabled,
  isLoadingProviders,
}: ProviderSelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  // Used for a dismissal as well as after a choice. Clearing the search makes the next opening
  // start with the full list.
  const close = () => {
    setIsOpen(false);
    setSearch('');
  };
  // Both sides are lowercased, so "BANK" finds "Meridian Bank". An empty search is contained in
  // every name and keeps all options.
  const wanted = search.toLowerCase();
  // Keeps the order of the options. The name of the "other" provider is a getter, so it is matched
  // in the language in use at the time of the search.
  const shown = providerOptions.filter(({ name }) => name.toLowerCase().includes(wanted));

  // The current provider's row is coloured by comparing names, not `did`. Lines are drawn between
  // rows only: of three rows shown, those with index 0 and 1 get one, and the count follows the
  // search.
  return (
    <>
      <BottomSheetSelect.Button
        value={provider?.name}
        disabledColor={theme.color.lightGray[80]}
        isActive={isOpen}
        isDisabled={isDisabled}
        onOpen={() => setIsOpen(true)}
        aria-label={t('AddWithdrawalAddressScreen.provider')}
        testID="address-form.provider"
      />
      <BottomSheet
        isOpen={isOpen}
        onDismiss={close}
        title={t('ProviderSelect.title')}
        withHeaderCloseButton
        withContainer={false}
        snapPoints={['90%']}
      >
        <View style={styles.content}>
          {isLoadingProviders ? (
            <ZolvantLoader style={styles.loader} />
          ) : (
            <>
              <SearchInput useBottomSheetInput inputValue={search} onChangeText={setSearch} testID="providers.search" />
              <BottomSheetFlatList
                data={shown}
                keyExtractor={({ did }: VaspRecord) => did}
                keyboardShouldPersistTaps="handled"
                showsVerticalScrollIndicator={false}
                ListFooterComponent={<Spacer />}
                renderItem={({ item, index }: { item: VaspRecord; index: number }) => (
                  <Pressable
                    role="button"
                    onPress={() => {
                      // Hands over the whole record, not just its `did`, as the form also takes
                      // the website from it.
                      onSelect(item);
                      close();
                    }}
                    style={[styles.row, index < shown.length - 1 && styles.line]}
                    testID={`provider.${item.did}`}
                  >
                    <Typography
                      variant="subtitle1"
                      color={item.name === provider?.name ? theme.color.primary[200] : undefined}
                    >
                      {item.name}
                    </Typography>
                  </Pressable>
                )}
              />
            </>
          )}
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 24, backgroundColor: theme.color.darkGray[100] },
  loader: { alignSelf: 'center' },
  row: { minHeight: 60, justifyContent: 'center' },
  line: { borderBottomWidth: 1, borderColor: theme.color.darkGray[20] },
});
