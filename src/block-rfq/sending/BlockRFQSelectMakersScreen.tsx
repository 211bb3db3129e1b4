/*
 * Lets the user search, select and clear makers, and hands the result to the menu in the footer,
 * where the RFQ is submitted or saved as a draft. useMakerSelection holds the selection: the
 * buttons replace it as a whole through choose, and the rows change single names through toggle.
 * The identity choice and the draft id start from the route params, live on in local state and are
 * passed back to the previous screen together with the makers. Searching narrows the rows but
 * leaves the selection alone.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSetting } from '../../config/useSetting';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { SearchInput } from '../../design-system/inputs/SearchInput';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { LegendList } from '../../design-system/lists/LegendList';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { useCloseOnAccountChange } from '../useCloseOnAccountChange';
import { BlockRFQMakersSelectMenuContent } from './BlockRFQMakersSelectMenuContent';
import { SelectMakerItem } from './SelectMakerItem';
import { useMakerSelection } from './useMakerSelection';
import { useUpdatePreviousScreen } from './useUpdatePreviousScreen';

/**
 * Order counts as well as content: A, B and B, A are different lists.
 */
const isSameList = (a: readonly string[], b: readonly string[]) => a.join('\n') === b.join('\n');

/** Chooses the makers to ask for quotes. */
export function BlockRFQSelectMakersScreen() {
  const { params } = useAppRoute<'BlockRFQSelectMakersScreen'>();
  const { trackEvent } = useAnalytics();
  // selected feeds the rows, the counter and the submission, while choice is what a draft stores
  // and what the previous screen gets back. Keep the two apart when passing them on.
  const { makers, status, selected, areAllSelected, choice, choose, toggle } = useMakerSelection(params.selectedMakers);
  const [storedFavorites] = useSetting('favoriteMakers');
  const [, saveIsDisclosed] = useSetting('isDiscloseIdentity');
  // The params only seed this state and the draft id below; after the first render the state
  // leads, and new params do not reset it.
  const [isDiscloseIdentity, setIsDiscloseIdentity] = useState(params.isDiscloseIdentity);
  const [savedDraftId, setSavedDraftId] = useState(params.draftId);
  const [search, setSearch] = useState('');

  useCloseOnAccountChange();
  // useFocusEffect runs again whenever it gets a new function, so without useCallback the opening
  // would be reported on every render instead of once per focus.
  useFocusEffect(useCallback(() => trackEvent('block_rfq_create_rfq_select_makers_open'), [trackEvent]));
  useUpdatePreviousScreen({ selectedMakers: [...choice], isDiscloseIdentity, draftId: savedDraftId });

  // A stored favorite that is not among the current makers is left out, so the button cannot
  // select it. With A and X stored and A and B available, this gives A. The stored setting itself
  // stays unchanged.
  const favorites = storedFavorites.filter((name) => makers.includes(name));
  // Without the length check, having no favorites and no selection would compare as equal and show
  // the button as active.
  const areFavorites = favorites.length > 0 && isSameList(favorites, selected);
  // Both sides are lower-cased, so typing ab finds LAB. A selected maker that the search hides
  // stays selected and is still submitted.
  const shown = makers.filter((name) => name.toLowerCase().includes(search.toLowerCase()));

  return (
    <Screen
      footer={
        <BottomMenu bottomInset={0}>
          <Pressable role="button" onPress={() => choose([])} style={styles.counter} testID="clear-makers">
            <HStack space={0.5}>
              <Typography variant="body4SemiBold">
                {selected.length > 0
                  ? `${t('BlockRFQSelectMakersScreen.clearSelection')}: ${selected.length}`
                  : `0 ${t('BlockRFQSelectMakersScreen.selected')}`}
              </Typography>
              {selected.length > 0 && <Icon name="close" size={14} />}
            </HStack>
          </Pressable>
          <BlockRFQMakersSelectMenuContent
            rfq={params}
            makers={[...selected]}
            draftMakers={[...choice]}
            areAllSelected={areAllSelected}
            isDiscloseIdentity={isDiscloseIdentity}
            onDiscloseIdentityChange={(next) => {
              // The state updates this screen, and the setting keeps the choice beyond it. The
              // setting is not read here, since the starting value comes from the params.
              setIsDiscloseIdentity(next);
              saveIsDisclosed(next);
            }}
            onDraftSaved={setSavedDraftId}
          />
        </BottomMenu>
      }
    >
      <HeaderSpacer />
      <VStack space={1.5} style={styles.filters}>
        <SearchInput inputValue={search} onChangeText={setSearch} testID="search-makers" />
        <HStack space={1}>
          <ToggleButton
            variant="blockRfq"
            label={t('BlockRFQSelectMakersScreen.selectAll')}
            isActive={areAllSelected}
            onPress={() => {
              trackEvent('block_rfq_create_rfq_all_makers_pressed');
              // Uses the full list and not the rows shown, so an active search does not limit what
              // gets selected. Pressing again while all are selected clears the selection.
              choose(areAllSelected ? [] : makers);
            }}
            testID="all-makers"
          />
          <ToggleButton
            variant="blockRfq"
            label={t('BlockRFQSelectMakersScreen.favorites')}
            isActive={areFavorites}
            onPress={() => {
              trackEvent('block_rfq_create_rfq_favorites_pressed');
              // Replaces the current selection instead of adding to it, so makers outside the
              // favorites are dropped.
              choose(areFavorites ? [] : favorites);
            }}
            testID="favorite-makers"
          />
        </HStack>
      </VStack>
      <LegendList
        data={shown}
        status={status}
        extraData={selected}
        keyExtractor={(name) => name}
        renderItem={({ item }) => (
          <SelectMakerItem key={item} makerName={item} isSelected={selected.includes(item)} setSelected={toggle} />
        )}
        withoutTopInset
        bottomInset={24}
      />
    </Screen>
  );
}

/**
 * The negative top lifts the counter above the edge of the menu, and the absolute position keeps
 * it from taking up space there.
 */
const styles = StyleSheet.create({
  filters: { paddingHorizontal: 16, paddingBottom: 8 },
  counter: {
    position: 'absolute',
    top: -36,
    alignSelf: 'center',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: theme.color.darkGray[40],
  },
});
