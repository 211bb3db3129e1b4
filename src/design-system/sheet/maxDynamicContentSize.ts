import { Dimensions } from 'react-native';

/** Largest height, in px, of a sheet that is as high as its content. */
export const MAX_DYNAMIC_CONTENT_SIZE = 0.9 * Dimensions.get('window').height;
