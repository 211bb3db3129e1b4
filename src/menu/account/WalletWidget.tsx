/*
 * Shows the portfolio's value in a card whose whole surface opens the wallet, with shortcuts to
 * single wallet actions below it. The shortcuts depend on the session's scopes and on the account
 * type, and each passes its action to the wallet screen as a parameter. Pressables are nested
 * here: the innermost one handles the touch, so a press on a shortcut doesn't also run the card's
 * own handler. Hiding the amounts is left to the shared hook and the value component.
 */
import { type ComponentRef, useRef } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PortfolioValue } from '../../accounts/PortfolioValue';
import { useHideAssets } from '../../accounts/useHideAssets';
import picture from '../../assets/illustrations/wallet.png';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector } from '../../store/selectors/userSelectors';

/**
 * Each word is used as an icon name, a translation key, a test ID and the wallet's openAction
 * parameter, so a new action needs all of these. The const assertion keeps the literal types that
 * they rely on.
 */
const ACTIONS = ['deposit', 'withdraw', 'transfer'] as const;

/** px. In narrower windows, the buttons only have room for their texts. */
const WIDTH_FOR_ICONS = 360;

/** The account's value, with buttons that open the wallet. */
export function WalletWidget() {
  const navigation = useAppNavigation();
  // The hook rerenders on a resize or rotation, so the icons come and go with the width: 360 shows
  // them, 359 doesn't.
  const { width } = useWindowDimensions();
  const { isAssetsHidden, hideAssets } = useHideAssets();
  const canReadWallet = useAccountScopes().wallet.read;
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  // Marks the whole widget for the onboarding tour. As with any measured view on Android, it needs
  // collapsable={false} to be sure to exist natively.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.MENU_WALLET, view });

  const openWallet = () => navigation.navigate(Screens.Wallet);
  // Without the scope to read the wallet there are no shortcuts, and the empty list also removes
  // their row. With it, a main account gets deposit, withdraw and transfer, while any other
  // account type gets only deposit and transfer. An account type that isn't known yet counts as
  // not main.
  const actions = canReadWallet ? ACTIONS.filter((action) => isMain || action !== 'withdraw') : [];

  return (
    // Screen readers use the title instead, as they couldn't reach buttons inside another button
    <Pressable accessible={false} tabIndex={-1} onPress={openWallet}>
      <View ref={view} collapsable={false} style={styles.widget}>
        <Pressable role="button" touchHeight={44} onPress={openWallet} style={styles.title} testID="open-wallet">
          <Typography variant="body1Bold" color={theme.color.lightGray[80]}>
            {t('WalletWidget.wallet')}
          </Typography>
        </Pressable>
        <VStack space={1} style={styles.card}>
          <HStack justifyContent="space-between">
            <PortfolioValue isSensitiveInfoHidden={isAssetsHidden} hideSensitiveInfo={hideAssets} withBtcValue />
            <Image source={picture} style={styles.picture} />
          </HStack>
          {actions.length > 0 && (
            <HStack space={1}>
              {actions.map((action) => (
                <Button
                  key={action}
                  variant="secondary"
                  xsmall
                  onPress={() => navigation.navigate(Screens.Wallet, { openAction: action })}
                  style={styles.button}
                  testID={`wallet-widget-${action}`}
                >
                  <HStack space={0.5}>
                    {width >= WIDTH_FOR_ICONS && <Icon name={action} size={20} />}
                    <Typography variant="body3SemiBold">{t(`WalletActions.${action}`)}</Typography>
                  </HStack>
                </Button>
              ))}
            </HStack>
          )}
        </VStack>
      </View>
    </Pressable>
  );
}

/**
 * The equal flex of the buttons shares the row evenly, so two shortcuts are wider than three.
 */
const styles = StyleSheet.create({
  widget: { gap: 8 },
  title: { alignSelf: 'flex-start' },
  card: { padding: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[100], ...theme.shadows.medium },
  picture: { width: 96, height: 96 },
  button: { flex: 1 },
});
