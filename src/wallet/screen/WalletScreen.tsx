import { type ComponentRef, useCallback, useRef } from 'react';
import { Image, type ScrollView as PlatformScrollView, StyleSheet } from 'react-native';
import { MandatoryTfaBanner } from '../../accounts/MandatoryTfaBanner';
import { useHideAssets } from '../../accounts/useHideAssets';
import picture from '../../assets/illustrations/wallet.png';
import { Column } from '../../design-system/layout/Column';
import { HStack } from '../../design-system/layout/HStack';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { Alert } from '../../design-system/status/Alert';
import { useScrollTopOnBottomTabsTap } from '../../home/useScrollTopOnBottomTabsTap';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { WalletAction } from '../../model/currencies/WalletAction';
import { useAppRoute } from '../../navigation/routes';
import { useMissingDepositInfo } from '../../session/useMissingDepositInfo';
import { CurrencySwitcher } from '../CurrencySwitcher';
import { TotalAssets } from './TotalAssets';
import { type PickerAction, usePickerAction } from './usePickerAction';
import { useWalletRoutes } from './useWalletRoutes';
import { WalletActions } from './WalletActions';
import { WalletAssets } from './WalletAssets';
import { WalletHeader } from './WalletHeader';

const PICKERS = {
  deposit: { title: 'WalletActions.depositDrawerHeader', action: WalletAction.Deposit },
  withdraw: { title: 'WalletActions.withdrawDrawerHeader', action: WalletAction.Withdraw },
  transfer: { title: 'WalletActions.transferDrawerHeader', action: WalletAction.Transfer },
} satisfies Record<PickerAction, { title: MessageId; action: WalletAction }>;

/** The user's assets, with buttons to deposit, withdraw and transfer. */
export function WalletScreen() {
  const { params } = useAppRoute<'WalletScreen'>();
  const { isAssetsHidden, hideAssets } = useHideAssets();
  const missingDepositInfo = useMissingDepositInfo();
  const routes = useWalletRoutes();
  const [action, setAction] = usePickerAction(params?.openAction);
  const picker = PICKERS[action ?? 'deposit'];

  const page = useRef<ComponentRef<typeof PlatformScrollView>>(null);
  useScrollTopOnBottomTabsTap(useCallback(() => page.current?.scrollTo({ y: 0, animated: true }), []));

  return (
    <Screen header={<WalletHeader />}>
      <ScrollView ref={page} withoutBottomInset>
        <Column space={2} style={styles.page}>
          <HStack justifyContent="space-between">
            <TotalAssets isSensitiveInfoHidden={isAssetsHidden} hideSensitiveInfo={hideAssets} />
            <Image source={picture} resizeMode="contain" style={styles.picture} />
          </HStack>
          <MandatoryTfaBanner noMargin />
          <WalletActions
            paddingHorizontal={0}
            onDepositPress={() => setAction('deposit')}
            onWithdrawPress={() => setAction('withdraw')}
            onTransferPress={() => setAction('transfer')}
          />
          {missingDepositInfo.length > 0 && (
            <Alert variant="error" iconName="warning" title={t('WalletScreen.infoMissing')} />
          )}
          <WalletAssets isSensitiveInfoHidden={isAssetsHidden} missingDepositInfo={missingDepositInfo} />
        </Column>
      </ScrollView>
      <CurrencySwitcher
        isWallet
        isSensitiveInfoHidden={isAssetsHidden}
        isOpen={action !== undefined}
        headerTxt={t(picker.title)}
        action={picker.action}
        onPress={(currency) => action && routes[action](currency)}
        onDismiss={() => setAction(undefined)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 96 },
  // Shrinks, as the value would break within its digits
  picture: { flexShrink: 1, width: 122, height: 122 },
});
