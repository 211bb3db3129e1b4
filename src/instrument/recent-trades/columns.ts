import { StyleSheet } from 'react-native';

/** Shared by titles and rows. The time has the widest column, as trades of other days also show their date. */
export const columns = StyleSheet.create({
  row: { paddingHorizontal: 8 },
  price: { flex: 1, minWidth: 0 },
  amount: { flex: 0.7, minWidth: 0 },
  time: { flex: 1.2, minWidth: 0, textAlign: 'right' },
});
