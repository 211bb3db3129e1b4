/*
 * Shows a bottom sheet with one row for each offered language. The saved setting decides which row
 * comes first and the country which one is left out, while the language from useLanguage is the
 * one marked as selected, so a row can be marked even with nothing saved.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { useSetting } from '../config/useSetting';
import { Spacer } from '../design-system/layout/Spacer';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { useLanguage } from '../i18n/useLanguage';
import { useAppSelector } from '../store/hooks';
import { countryCodeSelector } from '../store/selectors/userSelectors';
import { LanguageSelectItem } from './localization/LanguageSelectItem';
import { languages } from './localization/languages';

interface LanguageSelectProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Lists the app's languages, the saved one first. Choosing one restarts the app. */
export function LanguageSelect({ isOpen, onClose }: LanguageSelectProps) {
  const [saved] = useSetting('language');
  const language = useLanguage();
  // The code is compared in lower case, so "BR" counts too; without a country code nothing is left
  // out.
  const isInBrazil = useAppSelector(countryCodeSelector)?.toLowerCase() === 'br';
  // The filter returns a new array, so the sort doesn't reorder the shared languages. The saved
  // language gives -1 against another one and moves to the top; the others compare as 0 and keep
  // their order.
  const offered = languages
    .filter(({ code }) => !isInBrazil || code !== 'pt')
    .sort((a, b) => Number(b.code === saved) - Number(a.code === saved));

  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onClose}
      title={t('settings.languageSelect.selectYourLanguage')}
      withHeaderCloseButton
      withContainer={false}
    >
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.list}>
        {offered.map((option, index) => (
          <LanguageSelectItem
            key={option.code}
            language={option}
            selectedLanguage={language}
            isLastOption={index === offered.length - 1}
          />
        ))}
        <Spacer />
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 24, backgroundColor: theme.color.darkGray[100] } });
