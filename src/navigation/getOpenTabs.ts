import type { InitialState } from '@react-navigation/native';
import { Stacks } from './routes';

type Route = InitialState['routes'][number];

/**
 * The screens that are open in the tabs, as an initial state for the navigation. The login screens are left out, since
 * they may have been opened with a code that must not be stored.
 */
export function getOpenTabs(state: InitialState | undefined): InitialState | undefined {
  const tabs = state?.routes[0]?.state?.routes.find(({ name }) => name === Stacks.BottomTabs);
  return tabs && { routes: [{ name: Stacks.Root, state: { routes: [withoutTargets(tabs)] } }] };
}

/** A navigator's parameters name the screen that was once opened in it. They would open it again. */
const withoutTargets = ({ params, state, ...route }: Route): Route =>
  state ? { ...route, state: { ...state, routes: state.routes.map(withoutTargets) } } : { ...route, params };
