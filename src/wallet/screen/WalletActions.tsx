/*
 * Draws a row of cards for depositing, withdrawing and transferring. Which cards appear depends on
 * the actions allowed for the currency, while the parent decides what a press does. The same row
 * is used on a screen and in a drawer, with different colors.
 */
import { StyleSheet } from 'react-native';
import { CardButton } from '../../design-system/buttons/CardButton';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { WalletAction } from '../../model/currencies/WalletAction';
import { useAllowedWalletActionsForCurrency } from './useAllowedWalletActions';

type WalletActionsProps = {
  onDepositPress: () => void;
  onWithdrawPress: () => void;
  onTransferPress: () => void;
  /** Hides the actions that this currency doesn't offer */
  currency?: string;
  /** px */
  paddingHorizontal?: number;
  /**
   * Changes only the look and the test ids of the cards, such as "drawer-deposit" instead of
   * "wallet-deposit". It doesn't open or close anything.
   */
  isDrawerOpen?: boolean;
};

/** Buttons for the wallet actions that this login may use. */
export function WalletActions({
  onDepositPress,
  onWithdrawPress,
  onTransferPress,
  currency = '',
  paddingHorizontal = 12,
  isDrawerOpen,
}: WalletActionsProps) {
  const allowed = useAllowedWalletActionsForCurrency(currency);
  // The order here is the order on the screen, whatever the order of the allowed actions. An
  // action that isn't allowed is left out, not disabled.
  const buttons = [
    { action: WalletAction.Deposit, icon: 'deposit', label: t('WalletActions.deposit'), onPress: onDepositPress },
    { action: WalletAction.Withdraw, icon: 'withdraw', label: t('WalletActions.withdraw'), onPress: onWithdrawPress },
    { action: WalletAction.Transfer, icon: 'transfer', label: t('WalletActions.transfer'), onPress: onTransferPress },
  ];
  return (
    <HStack space={1} style={{ paddingHorizontal }}>
      {buttons
        .filter(({ action }) => allowed.includes(action))
        .map(({ action, icon, label, onPress }) => (
          <CardButton
            key={action}
            label={label}
            IconComponent={<Icon name={icon} size={28} color={theme.color.lightGray[0]} />}
            onPress={onPress}
            style={[styles.card, isDrawerOpen ? styles.inDrawer : styles.onScreen]}
            testID={`${isDrawerOpen ? 'drawer' : 'wallet'}-${icon}`}
          />
        ))}
    </HStack>
  );
}

/**
 * Cards share the row's width equally up to 82, so a single remaining card doesn't stretch across
 * it.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, maxWidth: 82 },
  onScreen: { backgroundColor: theme.color.darkGray[100], ...theme.shadows.medium },
  inDrawer: { backgroundColor: theme.color.darkGray[80] },
});
