/*
 * Checks that `useInitLanguage` holds back the texts until loading has ended, and that texts and
 * page language then agree, also when the saved language can't be shown.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { LANGUAGE_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { AppSettingsProvider } from '../config/AppSettingsContext';
import { catalogs } from './catalogs';
import { t } from './translate';
import { useInitLanguage } from './useInitLanguage';

function Title() {
  return useInitLanguage() && <Text role="heading">{t('bottomTab.home')}</Text>;
}

// The Russian case has to come last: `showLanguage` keeps its catalog in the module, and a failed
// load doesn't reset it.
test.each([
  ['English, if the translation fails to load', () => Promise.reject(new Error('offline')), 'Home', 'en'],
  ['English, if the translation is empty', async () => ({ messages: {} }), 'Home', 'en'],
  ['the saved language', async () => ({ messages: { 'bottomTab.home': 'Главная' } }), 'Главная', 'ru'],
])('the first text is in %s', async (_, load, text, lang) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(catalogs, 'ru').mockImplementation(load);
  // A failed load never sets the page language, so that case relies on this value.
  document.documentElement.lang = 'en';
  MMKVStorage.setItem(LANGUAGE_STORAGE_KEY, 'ru');
  const { unmount } = render(<Title />, { wrapper: AppSettingsProvider });
  expect(screen.queryByRole('heading')).toBeNull();
  expect((await screen.findByRole('heading')).textContent).toBe(text);
  expect(document.documentElement.lang).toBe(lang);
  unmount();
});
