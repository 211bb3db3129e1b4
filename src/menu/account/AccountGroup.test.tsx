/*
 * Checks which optional rows the account menu shows, depending on the network, the feature toggles
 * and the developer ids. Each case first sets up the storage, the config and a logged-in main
 * account, since the menu depends on them when it renders, and then compares the optional titles
 * found with those expected.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ENV_IS_TEST } from '../../api-client/storage/storageKeys';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { AccountGroup } from './AccountGroup';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The id the test logs in with. A developer of 0 or 6 is therefore somebody else.
 */
const ME = 5;
const TOOLS = ['Copy the push token', 'Environment variables'];
/**
 * Rows outside this list, such as the settings, aren't checked.
 */
const OPTIONAL = ['Subaccounts', 'Verification', 'Brokers', 'Margin Types', ...TOOLS];

test.each<[who: string, differences: { isTest?: boolean; developer?: number; isOff?: boolean }, rows: string[]]>([
  ['a main account', {}, ['Subaccounts', 'Verification', 'Brokers', 'Margin Types']],
  ['a main account of the test network', { isTest: true }, ['Subaccounts', 'Brokers', 'Margin Types']],
  ['a build without brokers and margin types', { isOff: true }, ['Subaccounts', 'Verification']],
  ['a user who is no developer', { isTest: true, developer: 6 }, ['Subaccounts', 'Brokers', 'Margin Types']],
  ['a developer', { developer: ME }, ['Subaccounts', 'Verification', 'Brokers', 'Margin Types', TOOLS[0] ?? '']],
  ['a developer on the test network', { isTest: true, developer: ME, isOff: true }, ['Subaccounts', ...TOOLS]],
])('the menu has the rows for %s', async (_, { isTest = false, developer = 0, isOff = false }, rows) => {
  MMKVStorage.setItem(ENV_IS_TEST, String(isTest));
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // One entry of history is enough for the brokers row, so that its toggle alone decides whether
  // it shows.
  const app = createTestApp({ 'private/get_brokers_history': { history: [{}] } });
  Object.assign(app.config.featureToggles, { isPhoneBrokersEnabled: !isOff, isMarginTypesEnabled: !isOff });
  app.config.developerIds = { pushToken: [developer], environment: [developer], tours: [] };
  await app.logIn(ME);
  Object.assign(app.client.mainConnection.authData ?? {}, { scope: 'account:read mainaccount' });
  await app.store.dispatch(userAsyncActions.fetchScope());
  await app.store.dispatch(userAsyncActions.fetchBrokerHistory());

  render(
    <NavigationContainer>
      <SheetHost>
        <AccountGroup />
      </SheetHost>
    </NavigationContainer>,
    app,
  );
  await passTime(0);
  // Both sides are sorted, so the order of the rows isn't tested.
  expect(OPTIONAL.filter((title) => screen.queryByText(title)).sort()).toEqual([...rows].sort());
});
