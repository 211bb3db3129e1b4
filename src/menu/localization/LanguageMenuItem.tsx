/*
 * Shows the current language as a menu row and opens a sheet to change it. The row keeps just the
 * open state; LanguageSelect gets no callback for a choice, so nothing about the choice comes back
 * through this component.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { useLanguage } from '../../i18n/useLanguage';
import { LanguageSelect } from '../LanguageSelect';
import { languages } from './languages';

interface LanguageMenuItemProps {
  withIcon: boolean;
  style?: StyleProp<ViewStyle>;
}

export function LanguageMenuItem({ withIcon, style }: LanguageMenuItemProps) {
  // A code that is not in languages leaves the row without a value instead of failing.
  const language = useLanguage();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <MenuItem
        title={t('LanguageSelect.language')}
        iconName={withIcon ? 'language' : undefined}
        value={languages.find(({ code }) => code === language)?.nativeName}
        onPress={() => setIsOpen(true)}
        style={style}
        testID="menu-language"
      />
      <LanguageSelect isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
