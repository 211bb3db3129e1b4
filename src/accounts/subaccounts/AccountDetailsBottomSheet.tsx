import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { useAccountSwitch } from '../useAccountSwitch';
import type { SwitchAccount } from '../useSwitchAccounts';
import { AccountBadge } from './AccountBadge';
import { AccountDetailsPortfolio, AccountDetailsPortfolioHeader } from './AccountDetailsPortfolio';
import { useCanManageSubaccounts } from './useCanManageSubaccounts';

type AccountDetailsBottomSheetProps = {
  /** Undefined while the sheet is closed */
  accountSummary: SwitchAccount | undefined;
  isOpen: boolean;
  onClose: () => void;
  onEditNickname: () => void;
};

/** As a share of the window's height */
const MAX_HEIGHT = 0.85;
/** px taken by everything but the balances */
const FRAME_HEIGHT = 330;

/** The balances of an account, with a button to switch to it. */
export function AccountDetailsBottomSheet({
  accountSummary,
  isOpen,
  onClose,
  onEditNickname,
}: AccountDetailsBottomSheetProps) {
  const { height } = useWindowDimensions();
  const { switchTo, isSwitching } = useAccountSwitch();
  const canManage = useCanManageSubaccounts();
  const isActive = useAppSelector(userIdSelector) === accountSummary?.id;
  if (!accountSummary) return <BottomSheet isOpen={false} />;

  const { id, username, email, type, portfolio } = accountSummary;
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onClose}
      isBusy={isSwitching}
      aria-label={username}
      maxDynamicContentSize={MAX_HEIGHT * height}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      space={2}
    >
      <HStack space={1} alignItems="flex-start" justifyContent="space-between">
        <VStack space={0.5} alignItems="flex-start" style={styles.owner}>
          <Typography variant="h6">{username}</Typography>
          {canManage && (
            <Pressable role="link" onPress={onEditNickname} testID="edit-nickname">
              <HStack space={0.5}>
                <Icon name="edit" size={16} color={theme.color.primary[200]} />
                <Typography color={theme.color.primary[200]}>{t('AccountDetailsBottomSheet.editNickname')}</Typography>
              </HStack>
            </Pressable>
          )}
          <Typography variant="body3" color={theme.color.lightGray[80]}>
            {email}
          </Typography>
          <HStack space={0.5}>
            {type === 'main' && <AccountBadge label={t('AccountDetailsBottomSheet.main')} isMain />}
            <AccountBadge label={`ID: ${id}`} />
          </HStack>
        </VStack>
        {!isActive && (
          <Button
            variant="secondary"
            small
            isDisabled={isSwitching}
            onPress={() => void switchTo(id)}
            testID="switch-to-account"
          >
            {t('AccountDetailsBottomSheet.switchTo')}
          </Button>
        )}
      </HStack>
      {portfolio && (
        <VStack space={1}>
          <AccountDetailsPortfolioHeader />
          <ScrollView style={{ maxHeight: MAX_HEIGHT * height - FRAME_HEIGHT }} showsVerticalScrollIndicator={false}>
            <AccountDetailsPortfolio portfolio={portfolio} />
          </ScrollView>
        </VStack>
      )}
      <Button variant="secondary" onPress={onClose} testID="close-account-details">
        {t('AccountDetailsBottomSheet.close')}
      </Button>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ owner: { flexShrink: 1 } });
