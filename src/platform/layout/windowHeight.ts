import { Dimensions } from 'react-native';

/** px, with what the keyboard covers. */
export const windowHeight = (): number => Dimensions.get('window').height;
