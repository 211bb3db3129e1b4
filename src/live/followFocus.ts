import type { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';

type Navigation = NonNullable<ContextType<typeof NavigationContext>>;
type Follower = { onFocus: () => void; onBlur: () => void };
type FollowedScreen = { isFocused: boolean; followers: Set<Follower>; stop: () => void };

// Cached for each screen: `isFocused()` walks the navigator's whole state, and a list has hundreds of effects that ask
const screens = new WeakMap<Navigation, FollowedScreen>();

function follow(navigation: Navigation): FollowedScreen {
  const followers = new Set<Follower>();
  const stops = [
    navigation.addListener('focus', () => {
      screen.isFocused = true;
      for (const { onFocus } of followers) onFocus();
    }),
    navigation.addListener('blur', () => {
      screen.isFocused = false;
      for (const { onBlur } of followers) onBlur();
    }),
  ];
  const stop = () => {
    screens.delete(navigation);
    for (const stopListening of stops) stopListening();
  };
  const screen = { isFocused: navigation.isFocused(), followers, stop };
  screens.set(navigation, screen);
  return screen;
}

export const hasFocus = (navigation: Navigation): boolean =>
  screens.get(navigation)?.isFocused ?? navigation.isFocused();

/** Calls `onFocus` at once if the screen has focus and each time it gains it, and `onBlur` each time it loses it. */
export function followFocus(navigation: Navigation, follower: Follower): () => void {
  const screen = screens.get(navigation) ?? follow(navigation);
  screen.followers.add(follower);
  if (screen.isFocused) follower.onFocus();
  return () => {
    screen.followers.delete(follower);
    if (screen.followers.size === 0) screen.stop();
  };
}
