/*
 * Renders the titles above a list of currencies, with the two balance columns grouped after the
 * coin, and exports the width that keeps the equity column aligned.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';

/** px */
export const EQUITY_WIDTH = 100;

/** Titles of the columns that `CurrencySelectOption` shows. */
export function CurrencySelectHeader({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  // `containerStyle` comes last, so a caller can override the flat look.
  return (
    <ListHeader style={[styles.flat, containerStyle]}>
      <ListHeaderItem text={t('CurrencySelectHeader.coin')} />
      <HStack>
        <ListHeaderItem text={t('CurrencySelectHeader.withdrawableBalance')} />
        <ListHeaderItem text={t('CurrencySelectHeader.equity')} style={styles.equity} />
      </HStack>
    </ListHeader>
  );
}

/**
 * A minimum rather than a fixed width, so a longer translated title can still widen its column.
 */
const styles = StyleSheet.create({
  flat: { paddingHorizontal: 0, borderBottomWidth: 0, backgroundColor: 'transparent' },
  equity: { minWidth: EQUITY_WIDTH, textAlign: 'right' },
});
