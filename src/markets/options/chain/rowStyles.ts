import { StyleSheet } from 'react-native';
import { theme } from '../../../design-system/theme/theme';
import { ROW_HEIGHT } from '../chainLayout';

/** Shared by the rows on all pages of the chain. */
export const rowStyles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'stretch',
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
  inTheMoney: { backgroundColor: '#131F1B' },
});
