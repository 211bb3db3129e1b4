import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** The number of steps back until only the app's first screen is left. */
export function countBackSteps(state: State): number {
  if (!state) return 0;
  const { routes, index = routes.length - 1, type, history } = state;
  const visited =
    type === 'tab'
      ? routes.filter(({ key }) => history?.some((entry) => (entry as { key?: string }).key === key))
      : routes.slice(0, index + 1);
  return visited.reduce((steps, route) => steps + countBackSteps(route.state), visited.length - 1);
}
