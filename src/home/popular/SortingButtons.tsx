/*
 * Offers the three sort orders of the popular list as a pill toggle. It keeps no state: a press
 * hands the chosen key to the caller, who must pass it back as the selected one for the choice to
 * show.
 */
import { StyleSheet } from 'react-native';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { SortOrder } from './getAllTickers';

type SortingButtonsProps = { selected: SortOrder; onPress: (order: SortOrder) => void };

/**
 * The option keys are the SortOrder values themselves, so the caller can put them into the request
 * unchanged.
 */
export const SortingButtons = ({ selected, onPress }: SortingButtonsProps) => (
  <PillToggle
    labelVariant="tagText"
    options={[
      { key: SortOrder.gainers, label: t('sortingOptions.gainers') },
      { key: SortOrder.volume, label: t('sortingOptions.volume') },
      { key: SortOrder.losers, label: t('sortingOptions.losers') },
    ]}
    value={selected}
    onChange={onPress}
    containerStyle={styles.toggle}
  />
);

const styles = StyleSheet.create({ toggle: { marginHorizontal: 12, marginTop: 12 } });
