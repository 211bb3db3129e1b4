import type { NativeSyntheticEvent } from 'react-native';
import { returnFocus } from './useKeptFocus';

const ignore = (event: NativeSyntheticEvent<unknown>) => event.stopPropagation();

/**
 * Props of a view whose content is covered or out of sight. Touches and screen readers don't get there, but on Android a
 * connected keyboard still moves the focus in, and Enter presses without a touch.
 */
export const outOfReach = {
  'aria-hidden': true,
  onClickCapture: ignore,
  onSubmitEditingCapture: ignore,
  onFocus: returnFocus,
};
