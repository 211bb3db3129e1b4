import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

/** The platform's press surface, whose style may hold transitions. */
export const PressTarget = Animated.createAnimatedComponent(Pressable);
