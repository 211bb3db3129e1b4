import { Dimensions } from 'react-native';

/** px, including the part that the keyboard covers. */
export const windowHeight = (): number => Dimensions.get('window').height;
