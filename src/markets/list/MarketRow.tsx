import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';

interface MarketRowProps {
  instrumentName: string;
  onPress: (instrumentName: string) => void;
  children: ReactNode;
}

/** The press surface of a row. A swipe over it opens nothing. */
export const MarketRow = ({ instrumentName, onPress, children }: MarketRowProps) => (
  // Lists use rows again for others: a press that began on one instrument must not open the next
  <Pressable
    key={instrumentName}
    blockSwipe
    role="button"
    testID={`row-${instrumentName}`}
    onPress={() => onPress(instrumentName)}
    style={styles.row}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
});
