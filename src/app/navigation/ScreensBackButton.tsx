/*
 * Counts how many steps back the navigation state allows and hands the number, with a callback for
 * one step, to the platform's back button hook. The count is renewed when the container gets ready
 * and on each later change of state. It renders nothing.
 */
import type { NavigationContainerRefWithCurrent, NavigationState, PartialState } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import type { RouteParams } from '../../navigation/routes';
import { useScreensBackButton } from '../../platform/back-button/useScreensBackButton';

/** Makes a browser's back button go back through the screens. */
export function ScreensBackButton({ navigation }: { navigation: NavigationContainerRefWithCurrent<RouteParams> }) {
  const [steps, setSteps] = useState(0);
  useEffect(() => {
    // Before the container is ready there is no root state, which counts as 0.
    const count = () => setSteps(countBackSteps(navigation.getRootState()));
    const stops = [navigation.addListener('ready', count), navigation.addListener('state', count)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
  useScreensBackButton(
    steps,
    useCallback(() => navigation.goBack(), [navigation]),
  );
  return null;
}

type State = NavigationState | PartialState<NavigationState> | undefined;

/** The number of steps back until only the app's first screen is left. */
function countBackSteps(state: State): number {
  if (!state) return 0;
  // A partial state may lack `index`; its last route is then the open one.
  const { routes, index = routes.length - 1, type, history } = state;
  const visited =
    type === 'tab'
      ? routes.filter(({ key }) => history?.some((entry) => (entry as { key?: string }).key === key))
      : routes.slice(0, index + 1);
  // Each level adds its visited routes less one, plus the steps inside them. Two visited tabs give
  // 1, and a second screen in one of them adds 1, so 2 in all. A navigator with a single route
  // adds nothing itself.
  return visited.reduce((steps, route) => steps + countBackSteps(route.state), visited.length - 1);
}
