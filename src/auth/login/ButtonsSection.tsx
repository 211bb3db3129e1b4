/*
 * Offers the ways to log in without a password: one button for API keys and one for each provider
 * available on the given network. A provider login either succeeds and calls onGoBack, or asks for
 * a second factor to be set up, which opens a drawer for that provider. Other outcomes leave the
 * section as it is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { useOAuth } from '../oauth/useOAuth';
import { useOAuthProviders } from '../oauth/useOAuthProviders';
import type { OAuthProvider } from '../types';
import { SelectTfaDrawer } from './SelectTfaDrawer';

interface ButtonsSectionProps {
  /**
   * Called on the press itself, before any login has taken place.
   */
  onApiKeysLogin: () => void;
  /** Called after a login with Apple or Google */
  onGoBack: () => void;
  /** The network that the screen logs in to */
  isTestnet: boolean;
}

/** Buttons to log in without a password. */
export function ButtonsSection({ onApiKeysLogin, onGoBack, isTestnet }: ButtonsSectionProps) {
  const providers = useOAuthProviders(isTestnet);
  const { loginOAuth } = useOAuth();
  const [isSettingUp, setIsSettingUp] = useState(false);
  // The first value is only a filler, since the drawer opens after the real provider has been set.
  const [pendingProvider, setPendingProvider] = useState<OAuthProvider>('google');

  const [handleOAuthLogin] = useSafeAsyncCallback(async (provider: OAuthProvider) => {
    const outcome = await loginOAuth(provider);
    if (outcome?.status === 'success') onGoBack();
    // A missing outcome also returns here, so the drawer opens for tfaSetup alone.
    if (outcome?.status !== 'tfaSetup') return;
    setPendingProvider(provider);
    setIsSettingUp(true);
  });

  return (
    <HStack space={1} justifyContent="space-between">
      <View style={styles.share}>
        <Button icon="keys" variant="secondary" testID="login-by-api" onPress={onApiKeysLogin}>
          {t('loginModal.button.api')}
        </Button>
      </View>
      {providers.map((provider) => (
        <View key={provider} style={styles.share}>
          <Button
            icon={provider}
            variant="secondary"
            testID={`login-by-${provider}`}
            onPress={() => void handleOAuthLogin(provider)}
          >
            {t('loginModal.button.oAuthLogIn')}
          </Button>
        </View>
      ))}
      <SelectTfaDrawer isOpen={isSettingUp} setIsOpen={setIsSettingUp} provider={pendingProvider} />
    </HStack>
  );
}

/**
 * Equal shares of the row: with two providers, each of the three buttons gets a third.
 */
const styles = StyleSheet.create({ share: { flex: 1 } });
