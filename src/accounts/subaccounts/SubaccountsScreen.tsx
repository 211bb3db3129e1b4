import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { Column } from '../../design-system/layout/Column';
import { LegendList } from '../../design-system/lists/LegendList';
import { Screen } from '../../design-system/screen/Screen';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector, userAccountRightsSelector, userIdSelector } from '../../store/selectors/userSelectors';
import { AccountDetailsBottomSheet } from './AccountDetailsBottomSheet';
import { AccountListItem } from './AccountListItem';
import { AddNewSubaccount } from './AddNewSubaccount';
import { ChangeNicknameBottomSheet } from './ChangeNicknameBottomSheet';
import { useSubaccountManagement } from './useSubaccountManagement';

/** The user's main account and its subaccounts. */
export function SubaccountsScreen() {
  const { subaccounts, status, initSubaccounts, removeSubaccount, handleChangeNickname } = useSubaccountManagement();
  const activeId = useAppSelector(userIdSelector);
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const { write: canWrite } = useAppSelector(userAccountRightsSelector);
  // Ids instead of records, so that an open sheet shows updates of its account
  const [shownId, setShownId] = useState<number>();
  const [renamedId, setRenamedId] = useState<number>();
  const shown = subaccounts.find(({ id }) => id === shownId);
  const renamed = subaccounts.find(({ id }) => id === renamedId);

  useRefreshButton(initSubaccounts);

  return (
    <Screen
      footer={
        isMain &&
        canWrite && (
          <BottomMenu>
            <AddNewSubaccount initSubaccounts={initSubaccounts} style={styles.add} />
          </BottomMenu>
        )
      }
    >
      <LegendList
        data={subaccounts}
        extraData={activeId}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Column key={item.id} style={styles.row}>
            <AccountListItem
              subaccountInfo={item}
              isActiveAccount={item.id === activeId}
              onPress={() => setShownId(item.id)}
              onEditUsername={() => setRenamedId(item.id)}
              onSubaccountRemove={() => void removeSubaccount(item)}
            />
          </Column>
        )}
        status={status}
      />
      <ChangeNicknameBottomSheet
        isOpen={renamed !== undefined}
        onClose={() => setRenamedId(undefined)}
        subaccountSummary={renamed}
        handleChangeNickname={handleChangeNickname}
      />
      <AccountDetailsBottomSheet
        isOpen={shown !== undefined}
        onClose={() => setShownId(undefined)}
        accountSummary={shown}
        onEditNickname={() => {
          setShownId(undefined);
          setRenamedId(shownId);
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: 8 },
  add: { marginVertical: 12 },
});
