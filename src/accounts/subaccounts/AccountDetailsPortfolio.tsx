import { StyleSheet, View } from 'react-native';
import type { SubaccountPortfolio } from '../../api-client/types/account';
import { HStack } from '../../design-system/layout/HStack';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';

/** With more rows than this, the list needs extra space at its end to scroll the last one into view. */
const MAX_ROWS_WITHOUT_SPACE = 6;

export const AccountDetailsPortfolioHeader = () => (
  <HStack space={0.5} style={styles.header}>
    {[
      `${t('AccountDetailsBottomSheet.currency')} / ${t('AccountDetailsBottomSheet.equity')}`,
      t('AccountDetailsBottomSheet.total'),
      t('AccountDetailsBottomSheet.available'),
    ].map((title, column) => (
      <View key={title} style={[styles.cell, alignments[column]]}>
        <Typography variant="helperText" color={theme.color.lightGray[80]}>
          {title}
        </Typography>
      </View>
    ))}
  </HStack>
);

/** The balances of an account by currency. */
export function AccountDetailsPortfolio({ portfolio }: { portfolio: Record<string, SubaccountPortfolio> }) {
  const rows = Object.entries(portfolio)
    .filter(([, { equity, balance, available_funds }]) => equity || balance || available_funds)
    .sort(([a], [b]) => (a < b ? -1 : 1));
  return (
    <VStack space={1}>
      {rows.map(([key, { currency, equity, balance, available_funds }]) => {
        const code = currency.toUpperCase();
        return (
          <VStack key={key} space={0.5} style={styles.row} testID={`account-balance-${code}`}>
            <Typography variant="body2Bold">{code}</Typography>
            <HStack space={0.5}>
              {[equity, balance, available_funds].map((value, column) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change
                <View key={column} style={[styles.cell, alignments[column]]}>
                  <Numbergraphy
                    variant="body3"
                    value={value}
                    unit={code}
                    decimals={getCurrencySettings(code).decimals.equity}
                  />
                </View>
              ))}
            </HStack>
          </VStack>
        );
      })}
      {rows.length > MAX_ROWS_WITHOUT_SPACE && <Spacer size={4} />}
    </VStack>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: 4, borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[40] },
  row: { paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[60] },
  cell: { flex: 1, minWidth: 0 },
  left: { alignItems: 'flex-start' },
  centre: { alignItems: 'center' },
  right: { alignItems: 'flex-end' },
});

const alignments = [styles.left, styles.centre, styles.right];
