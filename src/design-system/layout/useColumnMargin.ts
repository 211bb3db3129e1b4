import { useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '../theme/layoutSizes';

/** px on each side of what floats over the screen, which then is no wider than a `Column` and stands above it. */
export const useColumnMargin = (): number => Math.max(0, (useWindowDimensions().width - COLUMN_WIDTH) / 2);
