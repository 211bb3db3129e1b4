import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { EnvContext } from '../../config/EnvironmentContext';
import { Typography } from '../text/Typography';
import { Header } from './Header';

const Stack = createNativeStackNavigator();

const environment = {
  isTestnet: true,
  setTestnet: () => true,
  region: 'GLOBAL',
  setRegion: () => true,
  environment: 'TEST',
  domain: '',
} as const;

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
