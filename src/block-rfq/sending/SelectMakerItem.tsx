/*
 * Shows one maker with two separate controls: a star that edits the stored favorites, and a
 * checkbox area that reports a press to the parent. The parent owns the selection, while the
 * favorites are read and saved here through the setting.
 */
import { StyleSheet } from 'react-native';
import { useSetting } from '../../config/useSetting';
import { CheckboxPicture } from '../../design-system/buttons/Checkbox';
import { HStack } from '../../design-system/layout/HStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

/**
 * setSelected gets just the name and no new state, so the parent has to work out whether to add or
 * remove it.
 */
type Props = { isSelected: boolean; setSelected: (maker: string) => void; makerName: string };

export function SelectMakerItem({ isSelected, setSelected, makerName }: Props) {
  const [favorites, saveFavorites] = useSetting('favoriteMakers');
  const isFavorite = favorites.includes(makerName);
  // Saves a new list and leaves the current one unmodified. With A and B stored, the star of B
  // leaves A, and the star of C gives A, B, C. A name is added only when absent, so a press
  // creates no duplicate.
  const toggleFavorite = () =>
    saveFavorites(isFavorite ? favorites.filter((name) => name !== makerName) : [...favorites, makerName]);
  return (
    <HStack space={1.5} style={styles.row}>
      <IconButton
        icon={isFavorite ? 'starFilled' : 'star'}
        size={20}
        aria-label={`${t('BlockRFQSelectMakersScreen.favorite')} ${makerName}`}
        aria-pressed={isFavorite}
        onPress={toggleFavorite}
        testID={`favorite.${makerName}`}
      />
      <Pressable
        role="checkbox"
        aria-checked={isSelected}
        aria-label={makerName}
        onPress={() => setSelected(makerName)}
        style={styles.maker}
        testID={`maker.${makerName}`}
      >
        <Typography variant="body1SemiBold" numberOfLines={1} style={styles.name}>
          {makerName}
        </Typography>
        <CheckboxPicture isChecked={isSelected} isLarge />
      </Pressable>
    </HStack>
  );
}

/**
 * The maker area fills the width beside the star, so pressing anywhere on it, not just on the
 * checkbox, changes the selection.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  maker: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12 },
  name: { flexShrink: 1 },
});
