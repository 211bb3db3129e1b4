/*
 * Lists the newest deposits of a currency and opens one in a bottom sheet when it is tapped. A tap
 * goes through openDeposit, which is built on the setter of the opened record, while dismissing
 * the sheet calls that setter directly with undefined.
 */
import { StyleSheet } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { DepositScreenBottomSheet } from '../history/details/DepositScreenBottomSheet';
import { depositKey, useDepositHistory } from '../history/useDepositHistory';
import { useOpenDeposit } from '../history/useOpenDeposit';
import { useOpenedRecord } from '../history/useOpenedRecord';
import { WalletTransaction } from '../WalletTransaction';

/**
 * Used both as the size given to the history hook and as the cut when rendering: of 7 loaded
 * deposits, 5 are shown.
 */
const COUNT = 5;

/** The latest deposits of a currency; renders nothing if there are none. */
export function RecentDeposits({ currency }: { currency: string }) {
  const { deposits, ...history } = useDepositHistory(currency, COUNT);
  const [opened, open] = useOpenedRecord(deposits, depositKey);
  const openDeposit = useOpenDeposit(open);
  // Has to stay below the hooks, since React needs them to run in the same order on every render.
  if (!deposits.length) return null;
  return (
    <Column space={1} style={styles.block} testID="recent-deposits">
      <Typography variant="h6" style={styles.title}>
        {t('RecentDeposits.header')}
      </Typography>
      <VStack>
        {deposits.slice(0, COUNT).map((deposit, index) => (
          <WalletTransaction
            key={depositKey(deposit)}
            transaction={deposit}
            index={index}
            onPress={() => openDeposit(deposit)}
            isDeposit
          />
        ))}
      </VStack>
      <DepositScreenBottomSheet transaction={opened} onDismiss={() => open(undefined)} history={history} />
    </Column>
  );
}

const styles = StyleSheet.create({ block: { marginTop: 24, paddingHorizontal: 0 }, title: { paddingHorizontal: 12 } });
