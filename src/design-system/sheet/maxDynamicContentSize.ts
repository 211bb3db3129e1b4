import { Dimensions } from 'react-native';

let { width, height } = Dimensions.get('window');

/** Largest height, in px, of a sheet that is as high as its content. It changes when the phone is turned. */
export let MAX_DYNAMIC_CONTENT_SIZE = 0.9 * height;

Dimensions.addEventListener('change', () => {
  const window = Dimensions.get('window');
  // A browser's window is lower while the keyboard is open, also when this was first read
  if (window.width === width && window.height <= height) return;
  ({ width, height } = window);
  MAX_DYNAMIC_CONTENT_SIZE = 0.9 * height;
});
