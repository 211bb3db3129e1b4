/*
 * Turns a list of route names into a native stack, taking the component, title and flags of each
 * from `getScreen`. Every screen is wrapped, from the outside in, in an error boundary, a view
 * that knows if it is focused, and, where needed, a pause while covered and a reset per user. The
 * stacks of the tabs and of the login differ only in the routes and titles they pass.
 */
import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';
import { PausedWhileCovered } from '../../live/PausedWhileCovered';
import type { RouteParams } from '../../navigation/routes';
import { ScreenView } from '../../platform/modal/ScreenView';
import { freezesCoveredScreens } from '../../platform/transitions/freezesCoveredScreens';
import { getDefaultScreenOptions } from './defaultScreenOptions';
import { PersonalScreen } from './PersonalScreen';
import { ScreenBoundary } from './ScreenBoundary';
import { getScreen, type StackScreenName } from './screens';

const Stack = createNativeStackNavigator<RouteParams>();

type ScreenStackProps = {
  /** The first one is the initial screen. */
  routes: readonly StackScreenName[];
  /** Titles that differ from those in other stacks. */
  titles?: { [name in StackScreenName]?: () => string };
};

/**
 * Rendered inside the screen's own navigation context, so `useIsFocused` tells about this screen
 * and not the whole stack.
 */
function ScreenContent({ name, title, children }: PropsWithChildren<{ name: StackScreenName; title?: string }>) {
  const { isNeverFrozen, isPersonal } = getScreen(name);
  // Innermost, so that a change of user remounts the screen but not the wrappers around it.
  const content = isPersonal ? <PersonalScreen>{children}</PersonalScreen> : children;
  return (
    <ScreenView isShown={useIsFocused()} name={title}>
      {isNeverFrozen || freezesCoveredScreens ? content : <PausedWhileCovered>{content}</PausedWhileCovered>}
    </ScreenView>
  );
}

export function ScreenStack({ routes, titles = {} }: ScreenStackProps) {
  // The stack's own title wins over the shared one. With neither, the result is undefined, which
  // hides the header below.
  const getTitle = (name: StackScreenName) => (titles[name] ?? getScreen(name).title)?.();
  return (
    <Stack.Navigator
      screenOptions={getDefaultScreenOptions()}
      screenLayout={({ route, children }) => (
        <ScreenBoundary>
          <ScreenContent name={route.name as StackScreenName} title={getTitle(route.name as StackScreenName)}>
            {children}
          </ScreenContent>
        </ScreenBoundary>
      )}
    >
      {routes.map((name) => {
        // `isNeverFrozen` has to act in two places: here it turns off the navigator's freezing,
        // and in `ScreenContent` it leaves out the pause. With only one of them, the screen could
        // still stop updating while covered. Undefined leaves the navigator's default in force.
        const { component, headerRight, isNeverFrozen } = getScreen(name);
        const headerTitle = getTitle(name);
        return (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            options={{
              headerTitle,
              headerRight,
              headerShown: headerTitle !== undefined,
              freezeOnBlur: isNeverFrozen ? false : undefined,
            }}
          />
        );
      })}
    </Stack.Navigator>
  );
}
