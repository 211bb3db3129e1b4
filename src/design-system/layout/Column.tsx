import { StyleSheet } from 'react-native';
import { COLUMN_WIDTH } from '../theme/layoutSizes';
import type { StackProps } from './HStack';
import { VStack } from './VStack';

/** A column with the app's side margins, centred in wide windows. */
export const Column = ({ style, ...props }: StackProps) => <VStack {...props} style={[styles.column, style]} />;

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: COLUMN_WIDTH, marginHorizontal: 'auto', paddingHorizontal: 12 },
});
