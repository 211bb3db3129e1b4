/*
 * Renders the language sheet in a test app and checks which languages it offers, in what order and
 * with which one marked, for a saved language and a country. Another test presses a language and
 * checks the storage and the restart. Both go through offered(), which fills the storage and the
 * store before it renders.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { LANGUAGE_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { reloadApp } from '../platform/reload/reloadApp';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { LanguageSelect } from './LanguageSelect';

jest.mock('../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

const Stack = createNativeStackNavigator();
const Screen = () => <LanguageSelect isOpen onClose={() => {}} />;

async function offered(saved: string, country: string) {
  MMKVStorage.setItem(LANGUAGE_STORAGE_KEY, saved);
  const app = createTestApp();
  app.store.dispatch(userActions.setCountryCode(country));
  render(
    <SheetHost>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </SheetHost>,
    app,
  );
  // The sheet's options may be outside the accessibility tree, where findAllByRole looks only with
  // the hidden option.
  const options = await screen.findAllByRole('radio', { hidden: true });
  const selected = options.find((option) => option.getAttribute('aria-checked') === 'true');
  return { names: options.map(({ textContent }) => textContent), selected: selected?.textContent };
}

// Brazil is offered nine languages instead of ten, as Portuguese is left out there; "BR" and "br"
// cover both spellings of the country code. A saved "pt" is then missing from the list, so no
// radio is checked.
test.each([
  ['ko', 'NL', ['한국어', 'English'], 10, '한국어'],
  ['es', 'BR', ['Español', 'English'], 9, 'Español'],
  // A language that isn't offered there, from before the user moved
  ['pt', 'br', ['English', '简体中文'], 9, undefined],
  // Nothing saved: the device's language
  ['', 'NL', ['English', '简体中文'], 10, 'English'],
])('with %j saved, users in %s are offered %j first', async (saved, country, first, count, expected) => {
  const { names, selected } = await offered(saved, country);
  expect(names.slice(0, 2)).toEqual(first);
  expect(names).toHaveLength(count);
  expect(selected).toBe(expected);
});

test('choosing a language saves it and restarts the app', async () => {
  await offered('', 'NL');
  fireEvent.click(screen.getByText('Русский'));
  // Read right after the click, so saving has to be synchronous, while the restart may follow
  // later.
  expect(MMKVStorage.getItem(LANGUAGE_STORAGE_KEY)).toBe('ru');
  await waitFor(() => expect(reloadApp).toHaveBeenCalledTimes(1));
});
