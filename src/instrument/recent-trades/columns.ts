import { StyleSheet } from 'react-native';

/** Titles and rows share them. The time is the longest text: trades of other days name the day, too. */
export const columns = StyleSheet.create({
  row: { paddingHorizontal: 8 },
  price: { flex: 1, minWidth: 0 },
  amount: { flex: 0.7, minWidth: 0 },
  time: { flex: 1.2, minWidth: 0, textAlign: 'right' },
});
