import { StyleSheet, View } from 'react-native';
import { theme } from '../../../design-system/theme/theme';

/** A short upright line between column titles. */
export const ColumnDivider = () => <View style={styles.line} />;

const styles = StyleSheet.create({ line: { width: 1, height: 16, backgroundColor: theme.color.darkGray[10] } });
