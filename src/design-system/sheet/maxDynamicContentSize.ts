import { Dimensions } from 'react-native';
import { windowHeight } from '../../platform/layout/windowHeight';

const read = () => 0.9 * windowHeight();

/** Maximum height, in px, of a sheet that is as high as its content. It changes with the window. */
export let MAX_DYNAMIC_CONTENT_SIZE = read();

Dimensions.addEventListener('change', () => {
  MAX_DYNAMIC_CONTENT_SIZE = read();
});
