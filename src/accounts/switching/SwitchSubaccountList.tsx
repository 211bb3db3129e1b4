import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { LegendList } from '../../design-system/lists/LegendList';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import { useAccountSwitch } from '../useAccountSwitch';
import type { SwitchAccount } from '../useSwitchAccounts';
import { SwitchSubaccountListItem } from './SwitchSubaccountListItem';

interface SwitchSubaccountListProps {
  subaccounts: SwitchAccount[];
  status: LoadStatus;
  isSwitchingAccount: boolean;
  setIsSwitchingAccount: (isSwitching: boolean) => void;
}

const ROW_HEIGHT = 49;

/** The user's own accounts. A press restarts the app with that account. */
export function SwitchSubaccountList({
  subaccounts,
  status,
  isSwitchingAccount,
  setIsSwitchingAccount,
}: SwitchSubaccountListProps) {
  const { switchTo } = useAccountSwitch();
  const window = useWindowDimensions();
  const height = Math.min(ROW_HEIGHT * subaccounts.length, window.height / 2);

  const onAccountSwitch = async (accountId: number) => {
    setIsSwitchingAccount(true);
    if ((await switchTo(accountId)) === false) setIsSwitchingAccount(false);
  };

  if (isSwitchingAccount) {
    return (
      <VStack alignItems="center" justifyContent="center" space={1} style={{ height }}>
        <ZolvantLoader speed={3} />
        <Typography variant="body3">{t('switchAccountDrawer.loading')}</Typography>
      </VStack>
    );
  }
  if (subaccounts.length === 0) return <NoMatchingResult status={status} style={styles.missing} />;
  return (
    <View style={[styles.list, { height }]}>
      <LegendList
        data={subaccounts}
        keyExtractor={({ id, username }) => `${id}-${username}`}
        renderItem={({ item, index }) => (
          <SwitchSubaccountListItem
            account={item}
            isLast={index === subaccounts.length - 1}
            onAccountSwitch={onAccountSwitch}
          />
        )}
        bounces={false}
        withoutTopInset
        withoutBottomInset
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { borderRadius: 12, overflow: 'hidden' }, missing: { height: 160 } });
