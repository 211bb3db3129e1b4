import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';

/** The padding keeps a long figure apart from the one before it. */
export const { lastColumn } = StyleSheet.create({
  lastColumn: { minWidth: 100, paddingLeft: 8, textAlign: 'right' },
});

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
        <ListHeaderItem text={last} style={lastColumn} />
      </HStack>
    </ListHeader>
  );
}

const styles = StyleSheet.create({
  flat: { paddingHorizontal: 0, borderBottomWidth: 0, backgroundColor: 'transparent' },
});
