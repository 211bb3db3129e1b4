/*
 * Renders `Header` inside real navigators, as its title and back button depend on the route and
 * the navigation state. The first test compares the whole text of the header, badge included, and
 * the second walks through two tabs to see where a back button appears.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { EnvContext } from '../../config/EnvironmentContext';
import { Typography } from '../text/Typography';
import { Header } from './Header';

const Stack = createNativeStackNavigator();

/**
 * On the test network, so a missing badge can only come from the header's own choice.
 */
const environment = {
  isTestnet: true,
  setTestnet: () => true,
  region: 'GLOBAL',
  setRegion: () => true,
  environment: 'TEST',
  domain: '',
} as const;

// A string `headerTitle` wins even when empty, which leaves just the badge text. A function is not
// a string, so `title` is used, and without either the route name. The log screen is one of those
// without a badge.
test.each([
  { name: 'WalletScreen', options: {}, shown: 'WalletScreenTestnet' },
  { name: 'WalletScreen', options: { title: 'Wallet' }, shown: 'WalletTestnet' },
  { name: 'WalletScreen', options: { title: 'Wallet', headerTitle: '' }, shown: 'Testnet' },
  { name: 'WalletScreen', options: { title: 'Wallet', headerTitle: () => null }, shown: 'WalletTestnet' },
  {
    name: 'TransactionLog',
    options: { title: 'Log', headerRight: () => <Typography>Filter</Typography> },
    shown: 'LogFilter',
  },
])('$name with $options reads $shown', ({ name, options, shown }) => {
  render(
    <EnvContext value={environment}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ header: (props) => <Header {...props} /> }}>
          <Stack.Screen name={name} options={options}>
            {() => null}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </EnvContext>,
  );
  expect(screen.getByTestId('header').textContent).toBe(shown);
});

test('every screen but the first of a tab has a back button', () => {
  const Tabs = createBottomTabNavigator();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  // Returns a component that renders a stack with these screens, the first name being the tab's
  // first screen.
  const stackOf = (names: string[]) => () => (
    <Stack.Navigator screenOptions={{ header: (props) => <Header {...props} /> }}>
      {names.map((name) => (
        <Stack.Screen key={name} name={name}>
          {() => null}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
  render(
    <EnvContext value={environment}>
      <NavigationContainer ref={navigation}>
        <Tabs.Navigator screenOptions={{ headerShown: false }} tabBar={() => null}>
          <Tabs.Screen name="Home">{stackOf(['Prices', 'Keys'])}</Tabs.Screen>
          <Tabs.Screen name="Menu">{stackOf(['Account', 'Settings'])}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </EnvContext>,
  );
  const hasWayBack = (name: string) => {
    // Headers of other screens can stay mounted, so the right one is found by its text, which
    // starts with the route name as no title is set.
    const header = screen.getAllByTestId('header').find(({ textContent }) => textContent?.startsWith(name));
    return header?.querySelector('[role=button]') !== null;
  };
  expect(hasWayBack('Prices')).toBe(false);
  act(() => navigation.navigate('Home', { screen: 'Keys' }));
  expect(hasWayBack('Keys')).toBe(true);
  act(() => navigation.navigate('Menu'));
  // Going back is possible here, since "Home" was visited before, but it would leave the tab.
  expect(hasWayBack('Account')).toBe(false);
  // Opened by a link, the screen is alone in its stack
  act(() => navigation.navigate('Menu', { screen: 'Settings' }));
  // "Settings" is second among the route names, so it doesn't count as the tab's first screen.
  expect(hasWayBack('Settings')).toBe(true);
});
