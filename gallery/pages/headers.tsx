/*
 * Runs a small native stack of three screens to show headers and bottom bars above content that
 * scrolls. `First` leads to the other two and carries a filter bar, `Second` has an overlong title
 * and a bottom menu, and `Search` hides the stack's header to draw its own. `Page` wraps them all
 * in an environment that is marked as testnet.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { getDefaultScreenOptions } from '../../src/app/navigation/defaultScreenOptions';
import { EnvContext, useEnvironment } from '../../src/config/EnvironmentContext';
import { Button } from '../../src/design-system/buttons/Button';
import { ToggleButton } from '../../src/design-system/buttons/ToggleButton';
import { BottomFilterContainer } from '../../src/design-system/header/BottomFilterContainer';
import { BottomMenu, type BottomMenuHandle } from '../../src/design-system/header/BottomMenu';
import { HeaderFade } from '../../src/design-system/header/HeaderFade';
import { HeaderWithSearch } from '../../src/design-system/header/HeaderWithSearch';
import { ScrollView } from '../../src/design-system/layout/ScrollView';
import { IconButton } from '../../src/design-system/press/IconButton';
import { Typography } from '../../src/design-system/text/Typography';

/**
 * Maps each route to its parameters; undefined means that it takes none. The names have to match
 * those registered in `Page`, and the type lets the compiler check the `navigate` calls.
 */
type Routes = { First: undefined; Second: undefined; Search: undefined };

const Stack = createNativeStackNavigator<Routes>();

/**
 * Forty lines give the screens something to scroll. The line number makes each text unique, so the
 * text can serve as the key.
 */
const Lines = () =>
  Array.from({ length: 40 }, (_, line) => `Line ${line + 1} of the content below`).map((text) => (
    <Typography key={text} variant="h6" style={{ paddingHorizontal: 16 }}>
      {text}
    </Typography>
  ));

function First() {
  const { navigate } = useNavigation<NativeStackNavigationProp<Routes>>();
  // One flag drives both toggles, the second through its negation, so exactly one of them is
  // active at a time. Pressing either one swaps them, even the one that is already active.
  const [isOn, setIsOn] = useState(false);
  return (
    <View style={{ flex: 1 }}>
      <ScrollView>
        <Button small onPress={() => navigate('Second')}>
          Second screen
        </Button>
        <Button small onPress={() => navigate('Search')}>
          Search
        </Button>
        <Lines />
      </ScrollView>
      <BottomFilterContainer
        isHorizontal
        RightComponent={<IconButton icon="filter" aria-label="Filter" withLiquidGlass />}
      >
        <ToggleButton label="BTC" isActive={isOn} onChange={() => setIsOn(!isOn)} />
        <ToggleButton label="All expiries" isActive={!isOn} onChange={() => setIsOn(!isOn)} />
      </BottomFilterContainer>
    </View>
  );
}

function Second() {
  // The menu is told to move through its handle and not through a prop. The handle is null until
  // the menu has mounted, hence the optional call in the button.
  const menu = useRef<BottomMenuHandle>(null);
  return (
    <View style={{ flex: 1 }}>
      <ScrollView>
        <Lines />
      </ScrollView>
      <BottomMenu ref={menu} withBackgroundImage bottomInset={0}>
        <Button small onPress={() => menu.current?.setBottomInset(200)}>
          Make way
        </Button>
      </BottomMenu>
    </View>
  );
}

function Search() {
  const [text, setText] = useState('');
  // A shared value carries the scroll offset to the fade without rendering this screen again on
  // each scroll event. The throttle of 16 ms allows about one event per frame at 60 frames a
  // second.
  const scrollY = useSharedValue(0);
  return (
    <View style={{ flex: 1 }}>
      <ScrollView scrollEventThrottle={16} onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}>
        <Lines />
      </ScrollView>
      <View style={{ position: 'absolute', top: 0, width: '100%', height: 64 }}>
        <HeaderFade scrollY={scrollY} />
      </View>
      <HeaderWithSearch value={text} onChangeText={setText} placeholder="Search..." withTestnet />
    </View>
  );
}

export function Page() {
  // The surrounding environment is copied and just `isTestnet` is replaced, so the screens below
  // still see the other settings. The provider has to enclose the navigator for the override to
  // reach them.
  const environment = useEnvironment();
  return (
    <EnvContext value={{ ...environment, isTestnet: true }}>
      <Stack.Navigator screenOptions={getDefaultScreenOptions()}>
        <Stack.Screen name="First" component={First} options={{ title: 'The first screen' }} />
        <Stack.Screen
          name="Second"
          component={Second}
          options={{
            headerTitle: 'A title that is much too long to fit into the one line that a header has',
            headerRight: () => <IconButton icon="history" aria-label="History" />,
          }}
        />
        <Stack.Screen name="Search" component={Search} options={{ headerShown: false }} />
      </Stack.Navigator>
    </EnvContext>
  );
}
