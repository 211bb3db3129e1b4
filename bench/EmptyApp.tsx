import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { Provider } from 'react-redux';

const store = configureStore({ reducer: () => ({}) });
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

/** A text and a circle, on the same libraries as the app's screens. Its start is the baseline for that of the app. */
export const AppRoot = () => (
  <Provider store={store}>
    <SafeAreaProvider>
      <KeyboardProvider>
        <GestureHandlerRootView style={styles.fill}>
          <NavigationContainer>
            <BottomSheetModalProvider>
              <Tabs.Navigator>
                <Tabs.Screen name="Tab" component={OnlyTab} />
              </Tabs.Navigator>
            </BottomSheetModalProvider>
          </NavigationContainer>
        </GestureHandlerRootView>
      </KeyboardProvider>
    </SafeAreaProvider>
  </Provider>
);

const OnlyTab = () => (
  <Stack.Navigator>
    <Stack.Screen name="Screen" component={OnlyScreen} />
  </Stack.Navigator>
);

function OnlyScreen() {
  const style = useAnimatedStyle(() => ({ opacity: 1 }));
  return (
    <View style={styles.fill}>
      <Animated.View style={style}>
        <Text>Empty</Text>
      </Animated.View>
      <Svg width={24} height={24}>
        <Circle cx={12} cy={12} r={12} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
