/*
 * Lets the user search for a country in a bottom sheet and pick one. The outer component owns the
 * sheet and its title, and the inner one holds the search text and filters the countries at each
 * render. A pick is reported to the parent first and then closes the sheet, while a dismissal only
 * closes it.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchInput } from '../design-system/inputs/SearchInput';
import { VStack } from '../design-system/layout/VStack';
import { BottomSheetSelectOption } from '../design-system/select/BottomSheetSelectOption';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { useSheetBottomPadding } from '../design-system/sheet/useSheetBottomPadding';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { matchesName } from './matchesName';
import { type CountryEntry, useCountries } from './useCountries';

type CountryListProps = {
  onClose: () => void;
  onSelect: (country: CountryEntry) => void;
  /**
   * Compared by code alone, so the name may be missing or in another language.
   */
  selectedCountry?: Pick<CountryEntry, 'code'>;
  isWithoutRegion?: boolean;
};

type CountrySelectDrawerProps = CountryListProps & { isOpen: boolean; label?: string };

export function CountrySelectDrawer({ isOpen, label, ...props }: CountrySelectDrawerProps) {
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={props.onClose}
      title={label || t('signup.countryOfResidence')}
      withHeaderCloseButton
      withContainer={false}
      snapPoints={['90%']}
    >
      <CountryList {...props} />
    </BottomSheet>
  );
}

/** A component of its own, so that the search is reset whenever the sheet closes. */
function CountryList({ onClose, onSelect, selectedCountry, isWithoutRegion }: CountryListProps) {
  const [search, setSearch] = useState('');
  // Goes into the content of the list rather than around it, so that the last row can be scrolled
  // clear of the bottom edge.
  const paddingBottom = useSheetBottomPadding(0);
  const isFound = (name: string) => matchesName(name, search);
  // A country is found by its displayed name or its English one, so English input works in other
  // languages too. With isWithoutRegion, an entry that has a region is dropped whatever the search
  // says.
  const countries = useCountries().filter(
    ({ name, englishName, region }) => !(isWithoutRegion && region) && (isFound(name) || isFound(englishName)),
  );
  return (
    <VStack style={styles.content}>
      <SearchInput inputValue={search} onChangeText={setSearch} useBottomSheetInput testID="country-search" />
      <BottomSheetFlatList
        data={countries}
        keyExtractor={({ code }: CountryEntry) => code}
        renderItem={({ item, index }: { item: CountryEntry; index: number }) => (
          <BottomSheetSelectOption
            text={item.name}
            isSelected={item.code === selectedCountry?.code}
            isLast={index === countries.length - 1}
            onPress={() => {
              // Must come before onClose, which sets off the onBlur of the form; that should
              // already see the new choice.
              onSelect(item);
              onClose();
            }}
          />
        )}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={{ paddingBottom }}
      />
    </VStack>
  );
}

/**
 * Both levels need flex: 1, so that the list fills what the search field leaves of the sheet and
 * scrolls within it.
 */
const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 24, backgroundColor: theme.color.darkGray[100] },
  list: { flex: 1, marginTop: 8 },
});
