import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import type { SwitchAccount } from '../useSwitchAccounts';

interface SwitchSubaccountListItemProps {
  account: SwitchAccount;
  isLast: boolean;
  onAccountSwitch: (accountId: number) => void;
}

const MAX_NAME_LENGTH = 32;

const shorten = (name: string) => (name.length > MAX_NAME_LENGTH ? `${name.slice(0, MAX_NAME_LENGTH - 3)}...` : name);

export function SwitchSubaccountListItem({ account, isLast, onAccountSwitch }: SwitchSubaccountListItemProps) {
  const { id, username, type, totalBalance } = account;
  const isCurrent = useAppSelector(userIdSelector) === id;
  const color = isCurrent ? theme.color.primary[200] : undefined;

  return (
    <Pressable
      role="button"
      aria-current={isCurrent}
      disabled={isCurrent}
      // The list may reuse the row for another account during a press
      subject={String(id)}
      onPress={() => onAccountSwitch(id)}
      style={[styles.row, !isLast && styles.divided]}
      testID={`SwitchSubaccountListItem-${username}`}
    >
      <Icon name={type === 'main' ? 'account' : 'subaccount'} size={20} color={color} />
      <VStack style={styles.texts}>
        <Typography variant="subtitle1" color={color} numberOfLines={1}>
          {shorten(username)}
        </Typography>
        <Typography variant="helperText" color={theme.color.lightGray[80]}>
          ${totalBalance}
        </Typography>
      </VStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 49 },
  divided: { borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[40] },
  texts: { flexShrink: 1 },
});
