/*
 * Lists the accounts and logs in to the one that is pressed. The parent owns the switching flag:
 * this list sets it before the login, shows a loader in place of the rows while it is true, and
 * takes it back only if the switch isn't carried out. An error toast then tells the user.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys.ts';
import { VStack } from '../../design-system/layout/VStack';
import { LegendList } from '../../design-system/lists/LegendList';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import type { SwitchAccount } from '../useSwitchAccounts';
import { SwitchSubaccountListItem } from './SwitchSubaccountListItem';

interface SwitchSubaccountListProps {
  subaccounts: SwitchAccount[];
  isSwitchingAccount: boolean;
  setIsSwitchingAccount: (isSwitching: boolean) => void;
}

/**
 * Height of one row, used to work out the list's height before anything is drawn. It has to follow
 * the real height of SwitchSubaccountListItem, or the last row is cut off or leaves a gap.
 */
const ROW_HEIGHT = 49;

/** The user's own accounts. A press on one starts the app again with it. */
export function SwitchSubaccountList({
  subaccounts,
  isSwitchingAccount,
  setIsSwitchingAccount,
}: SwitchSubaccountListProps) {
  const client = useZolvantClient();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const { showToast } = useToast();
  const window = useWindowDimensions();
  // Three accounts give 147. In a window 800 high the limit is 400, so eight rows (392) fit and
  // from the ninth on the list scrolls.
  const height = Math.min(ROW_HEIGHT * subaccounts.length, window.height / 2);

  const [switchTo] = useSafeAsyncCallback(async (accountId: number) => {
    // Set before any waiting, so that the loader replaces the rows and a second account can't be
    // pressed meanwhile.
    setIsSwitchingAccount(true);
    // Without room in the storage the login isn't even tried, and the code goes on to the error
    // below.
    if (MMKVStorage.hasRoom(true)) {
      const login = mobileSessionsManager.getSessionInfoAndData(client.mainConnection.sessionName)?.info;
      // The mark is written before the login starts. It is set from the main account and also if
      // the current login already carries it, so it isn't lost when the user goes on from one
      // subaccount to the next.
      if (isMain || login?.isSwitchingFromMainAccount) MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'true');
      // The other account takes the place of this one as soon as its data arrive
      if (await client.loginToSubaccount({ accountId })) return;
    }
    // Reached if there was no room or the login reported failure. After a success the flag stays
    // true, so the loader remains until the other account takes over.
    setIsSwitchingAccount(false);
    showToast({ variant: 'error', bottomText: t('commonScreen.error.notCarriedOut') });
  });

  // The loader takes the same height as the list, so the layout around it doesn't jump.
  if (isSwitchingAccount) {
    return (
      <VStack alignItems="center" justifyContent="center" space={1} style={{ height }}>
        <ZolvantLoader speed={3} />
        <Typography variant="body3">{t('switchAccountDrawer.loading')}</Typography>
      </VStack>
    );
  }
  return (
    <View style={[styles.list, { height }]}>
      <LegendList
        data={subaccounts}
        keyExtractor={({ id, username }) => `${id}-${username}`}
        renderItem={({ item, index }) => (
          <SwitchSubaccountListItem
            account={item}
            isLast={index === subaccounts.length - 1}
            onAccountSwitch={switchTo}
          />
        )}
        bounces={false}
        withoutTopInset
        withoutBottomInset
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { borderRadius: 12, overflow: 'hidden' } });
