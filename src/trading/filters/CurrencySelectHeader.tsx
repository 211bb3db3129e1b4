import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';

/** px, minimum */
export const LAST_COLUMN_WIDTH = 100;

interface CurrencySelectHeaderProps {
  /** By default, the titles for the user's balances */
  titles?: [first: string, second: string, last: string];
  containerStyle?: StyleProp<ViewStyle>;
}

/** Titles of the columns that `CurrencySelectOption` shows. */
export function CurrencySelectHeader({ titles, containerStyle }: CurrencySelectHeaderProps) {
  const [first, second, last] = titles ?? [
    t('CurrencySelectHeader.coin'),
    t('CurrencySelectHeader.withdrawableBalance'),
    t('CurrencySelectHeader.equity'),
  ];
  return (
    <ListHeader style={[styles.flat, containerStyle]}>
      <ListHeaderItem text={first} />
      <HStack>
        <ListHeaderItem text={second} />
        <ListHeaderItem text={last} style={styles.last} />
      </HStack>
    </ListHeader>
  );
}

const styles = StyleSheet.create({
  flat: { paddingHorizontal: 0, borderBottomWidth: 0, backgroundColor: 'transparent' },
  last: { minWidth: LAST_COLUMN_WIDTH, textAlign: 'right' },
});
