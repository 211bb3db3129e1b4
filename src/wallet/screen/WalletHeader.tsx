import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AccountSwitcher } from '../../accounts/AccountSwitcher';
import { GlassContainer } from '../../design-system/header/GlassContainer';
import { HeaderFade } from '../../design-system/header/HeaderFade';
import { HStack } from '../../design-system/layout/HStack';
import { HeaderBackButton } from '../../design-system/press/HeaderBackButton';
import { IconButton } from '../../design-system/press/IconButton';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector, usernameSelector } from '../../store/selectors/userSelectors';

/** The account switcher and, for main accounts, the wallet's settings. */
export function WalletHeader() {
  const { top } = useSafeAreaInsets();
  const username = useAppSelector(usernameSelector);
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const { wallet } = useAccountScopes();

  return (
    <View style={styles.header}>
      <View style={[styles.fade, { height: top + HEADER_HEIGHT }]}>
        <HeaderFade />
      </View>
      <HStack style={[styles.bar, { paddingTop: top }]}>
        <GlassContainer style={styles.glass}>
          <HeaderBackButton />
          <AccountSwitcher username={username} />
          {wallet.read && isMain ? <SettingsButton /> : <View style={styles.gap} />}
        </GlassContainer>
      </HStack>
    </View>
  );
}

function SettingsButton() {
  const navigation = useAppNavigation();
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.WALLET_SETTINGS, view });
  return (
    <View ref={view} collapsable={false}>
      <IconButton
        icon="settingsOutlined"
        size={22}
        touchHeight={HEADER_HEIGHT}
        aria-label={t('WalletStack.WalletSettings')}
        onPress={() => navigation.navigate(Screens.WalletSettings)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bar: { paddingHorizontal: 12, pointerEvents: 'box-none' },
  glass: { justifyContent: 'space-between' },
  gap: { width: 22 },
});
