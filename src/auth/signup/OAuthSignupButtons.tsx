/*
 * Draws one sign-up button for each OAuth provider that is offered on the given network, side by
 * side in a row. A press only reports the provider to the caller, which starts the sign-in and
 * changes the step.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useOAuthProviders } from '../oauth/useOAuthProviders';
import type { OAuthProvider } from '../types';

interface OAuthSignupButtonsProps {
  /** The network on which the account is created */
  isTestnet: boolean;
  /**
   * SignupModal passes selectOAuth from useSignup here.
   */
  onSelect: (provider: OAuthProvider) => void;
}

export function OAuthSignupButtons({ isTestnet, onSelect }: OAuthSignupButtonsProps) {
  const providers = useOAuthProviders(isTestnet);
  // Without providers the row is left out altogether, so that its top margin leaves no gap.
  if (providers.length === 0) return null;
  return (
    <HStack space={1} style={styles.row}>
      {providers.map((provider) => (
        <Button
          key={provider}
          icon={provider}
          variant="secondary"
          onPress={() => onSelect(provider)}
          style={styles.button}
          testID={`signup-${provider}`}
        >
          {t('loginModal.button.oAuthSignUp')}
        </Button>
      ))}
    </HStack>
  );
}

/**
 * flex: 1 gives the buttons equal widths, however many there are.
 */
const styles = StyleSheet.create({ row: { marginTop: theme.space(4) }, button: { flex: 1 } });
