/*
 * Lets a user who has just registered through a provider choose between a passkey and an
 * authenticator app as the second factor. The two cards don't start the setup themselves: they
 * write the chosen method to the security keys context. The drawer, which is always mounted beside
 * them, receives the provider and the success callback. Both cards share one layout component and
 * differ in their picture, texts, badge and method.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import appPicture from '../../assets/SecurityKeys/connectVia2Fa.png';
import passkeyPicture from '../../assets/SecurityKeys/connectViaPassKey.png';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Badge } from '../../design-system/status/Badge';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { AddTfaDrawer } from '../new-key/AddTfaDrawer';
import { useSecurityKeysProvider } from '../security-keys/SecurityKeysContext';
import type { OAuthProvider } from '../types';

interface SetupTfaOAuthStepProps {
  provider: OAuthProvider;
  /**
   * Handed on to the drawer untouched. In SignupModal it closes the whole login stack, as the
   * account exists by then.
   */
  onSuccess: () => void;
}

/** Sets up the second factor that a new account from Apple or Google needs before its first login. */
export function SetupTfaOAuthStep({ provider, onSuccess }: SetupTfaOAuthStepProps) {
  // The context must come from a SecurityKeysProvider above this component. SignupModal wraps the
  // step in one of its own, so the chosen method is lost when the step is left.
  const { setTfaMethod } = useSecurityKeysProvider();
  return (
    <VStack space={3} style={styles.column}>
      <Typography style={styles.title}>
        {t('SetupTfaOAuthStep.title')}
        <HelpLink>{t('SetupTfaOAuthStep.knowledgeBase')}</HelpLink>
        {t('sentence.end')}
      </Typography>
      <MethodCard
        picture={passkeyPicture}
        title={t('SetupTfaOAuthStep.addPasskey')}
        text={t('SetupTfaOAuthStep.passKeyInfo')}
        badge={t('SetupTfaOAuthStep.recommended')}
        onPress={() => setTfaMethod('passkey')}
        testID="setup-passkey"
      />
      <MethodCard
        picture={appPicture}
        title={t('SetupTfaOAuthStep.add2Fa')}
        text={t('SetupTfaOAuthStep.info2Fa')}
        onPress={() => setTfaMethod('otp')}
        testID="setup-otp"
      />
      <AddTfaDrawer defaultKeyName="main" provider={provider} onSuccess={onSuccess} />
    </VStack>
  );
}

interface MethodCardProps {
  picture: ImageSourcePropType;
  title: string;
  text: string;
  /**
   * Only the passkey card has one. Without it, the corner of the card stays empty.
   */
  badge?: string;
  onPress: () => void;
  testID: string;
}

function MethodCard({ picture, title, text, badge, onPress, testID }: MethodCardProps) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.card} testID={testID}>
      <HStack space={2}>
        <Image source={picture} style={styles.picture} />
        <VStack space={1} style={styles.texts}>
          <Typography variant="h6">{title}</Typography>
          <Typography variant="body3" color={theme.color.lightGray[80]}>
            {text}
          </Typography>
        </VStack>
        <Icon name="chevronRight" size={20} />
      </HStack>
      {badge && <Badge label={badge} style={styles.badge} />}
    </Pressable>
  );
}

/**
 * The badge is positioned absolutely in the card's top right corner, so it takes no room in the
 * row and both cards keep the same layout.
 */
const styles = StyleSheet.create({
  column: { marginTop: theme.space(5) },
  title: { textAlign: 'center' },
  card: { padding: theme.space(3), borderRadius: theme.space(1), backgroundColor: theme.color.darkGray[60] },
  picture: { width: 48, height: 48 },
  texts: { flex: 1 },
  badge: { position: 'absolute', top: 8, right: 8 },
});
