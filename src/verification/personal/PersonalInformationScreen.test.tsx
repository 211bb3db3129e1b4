import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { Screens } from '../../navigation/routes';
import { createTestApp } from '../../testing/createTestApp';
import { PersonalInformationScreen } from './PersonalInformationScreen';

// Its own worklets don't run here
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));

const PHONE = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

async function open(user_info: IndividualFormRecord) {
  const app = createTestApp({ 'public/list_exempted_zone_countries': [] });
  app.config.featureToggles.isTaxInformationStepEnabled = true;
  await app.logIn();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <SheetHost>
        <NavigationRouteContext value={{ key: 'form', name: Screens.PersonalInformation }}>
          <PersonalInformationScreen />
        </NavigationRouteContext>
      </SheetHost>
    </SafeAreaProvider>,
    { wrapper: app.wrapper },
  );
  app.notify('verification.individual', { user_info });
  // The exempted countries arrive
  await act(async () => {});
}

test('a user without a state says so, and takes it back', async () => {
  await open({ country: 'PE', state: 'N/A' });
  const state = () => screen.getByTestId<HTMLInputElement>('state');
  const toggle = screen.getByTestId('state-not-applicable');
  expect([state().value, state().readOnly, toggle.ariaChecked]).toEqual(['N/A', true, 'true']);
  fireEvent.click(toggle);
  expect([state().value, state().readOnly]).toEqual(['', false]);
  expect(screen.getByText('State/Province/County is required')).toBeTruthy();
  fireEvent.click(toggle);
  expect(state().value).toBe('N/A');
});

test.each([
  [{}, 1],
  [{ edd_proof_of_identity: 17 }, 0],
])('with the documents %j, the notice that one is missing shows %i times', async (files, count) => {
  await open({ require_edd_proof_of_identity: true, files });
  expect(screen.queryAllByText('Additional documents are required')).toHaveLength(count);
});
