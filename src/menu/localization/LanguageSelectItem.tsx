/*
 * Offers one language as an option of a sheet and marks it if it is the current one. A press
 * changes the language setting and then restarts, in that order.
 */
import { useSetting } from '../../config/useSetting';
import { BottomSheetSelectOption } from '../../design-system/select/BottomSheetSelectOption';
import type { Language } from '../../i18n/languages';
import { useRestart } from '../../session/useRestart';
import type { LanguageRecord } from './languages';

interface LanguageSelectItemProps {
  language: LanguageRecord;
  selectedLanguage: Language;
  isLastOption: boolean;
}

export function LanguageSelectItem({ language, selectedLanguage, isLastOption }: LanguageSelectItemProps) {
  const [, setLanguage] = useSetting('language');
  const restart = useRestart();
  return (
    <BottomSheetSelectOption
      text={language.nativeName}
      isSelected={language.code === selectedLanguage}
      isLast={isLastOption}
      onPress={() => {
        // Comes before the restart so that the new choice is already made by then. Pressing the
        // selected language goes through both steps too, as the codes are not compared here.
        setLanguage(language.code);
        // Otherwise texts on screen would stay in the old language
        void restart();
      }}
    />
  );
}
