import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import type { SwitchAccount } from '../useSwitchAccounts';
import { AccountBadge } from './AccountBadge';
import { useCanManageSubaccounts } from './useCanManageSubaccounts';

type AccountListItemProps = {
  subaccountInfo: SwitchAccount;
  /** Whether the user is logged in to it */
  isActiveAccount: boolean;
  onSubaccountRemove: () => void;
  onPress: () => void;
  onEditUsername: () => void;
};

/** An account with its value. Use the account's id as `key`, as the row can be swiped open to remove the account. */
export function AccountListItem({
  subaccountInfo: { id, username, type, totalBalance },
  isActiveAccount,
  onSubaccountRemove,
  onPress,
  onEditUsername,
}: AccountListItemProps) {
  const canManage = useCanManageSubaccounts();
  return (
    <SwipeCard
      testID={`account-${id}`}
      onPress={onPress}
      containerStyle={isActiveAccount && styles.active}
      actions={
        canManage && (
          <>
            <CardAction
              variant="attention"
              icon="pencil"
              texts={[t('SubaccountsScreen.edit')]}
              onPress={onEditUsername}
              testID={`edit-account-${id}`}
            />
            {!isActiveAccount && (
              <CardAction
                variant="error"
                icon="trash"
                texts={[t('SubaccountsScreen.remove')]}
                onPress={onSubaccountRemove}
                testID={`remove-account-${id}`}
              />
            )}
          </>
        )
      }
    >
      <HStack space={1} justifyContent="space-between">
        <Typography variant="body1Bold" numberOfLines={1} style={styles.name}>
          {username}
        </Typography>
        <Typography variant="body3" color={theme.color.lightGray[80]}>{`ID: ${id}`}</Typography>
      </HStack>
      <HStack space={1} justifyContent="space-between">
        <Typography color={theme.color.lightGray[80]}>{`$${totalBalance}`}</Typography>
        <HStack space={0.5}>
          {type === 'main' && <AccountBadge label={t('AccountDetailsBottomSheet.main')} isMain />}
          {isActiveAccount && <AccountBadge label={t('AccountDetailsBottomSheet.active')} />}
        </HStack>
      </HStack>
    </SwipeCard>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  active: { backgroundColor: theme.color.darkGray[40] },
});
