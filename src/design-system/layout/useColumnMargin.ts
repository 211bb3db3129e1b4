import { useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '../theme/layoutSizes';

/** Side margin, in px, that aligns something floating over the screen with the `Column` below it. */
export const useColumnMargin = (): number => Math.max(0, (useWindowDimensions().width - COLUMN_WIDTH) / 2);
