/*
 * Greets visitors and leads them to the login form, the signup form or a drawer with their saved
 * logins. Which of these "Log in" opens is decided at the moment of the press, by reading the
 * saved logins again. The drawer's open state lives here and is also passed to `useSavedLogins`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SwitchAccountDrawer } from '../accounts/SwitchAccountDrawer';
import { useIsSwitchingAccount } from '../accounts/useIsSwitchingAccount';
import { useSavedLogins } from '../accounts/useSavedLogins';
import { Button } from '../design-system/buttons/Button';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { Modals, Stacks, useAppNavigation } from '../navigation/routes';
import { usePendingLoginText } from './usePendingLoginText';

/** The start page for visitors: log in, also with a saved login, or sign up. */
export function WelcomeToZolvant() {
  const navigation = useAppNavigation();
  const [isOpen, setIsOpen] = useState(false);
  const [isSwitchingSubaccount, setIsSwitchingSubaccount] = useIsSwitchingAccount();
  const { savedLogins, readSavedLogins } = useSavedLogins(isOpen);

  // Doesn't use the rendered `savedLogins`, which may still contain a login that is gone by now;
  // the drawer would then open with nothing to choose.
  const logIn = () => {
    // This page may appear while a logout is still deleting its saved login
    if (readSavedLogins().length > 0) setIsOpen(true);
    else navigation.navigate(Stacks.Login);
  };

  // `usePendingLoginText` is a hook and has to run in every render, so it stands before the `??`
  // and not behind a condition. The drawer stays mounted while it is open, even if the last saved
  // login disappears meanwhile.
  return (
    <VStack alignItems="center" space={2} style={styles.block}>
      <Typography variant="h6">{t('homeScreen.welcomeToZolvant.title')}</Typography>
      <Typography color={theme.color.lightGray[80]} style={styles.text}>
        {t(usePendingLoginText() ?? 'homeScreen.welcomeToZolvant.subtitle')}
      </Typography>
      <HStack justifyContent="center" space={1} style={styles.buttons}>
        <Button variant="secondary" style={styles.button} onPress={logIn}>
          {t('homeScreen.welcomeToZolvant.button.logIn')}
        </Button>
        <Button style={styles.button} onPress={() => navigation.navigate(Stacks.Login, { screen: Modals.Signup })}>
          {t('homeScreen.welcomeToZolvant.button.signUp')}
        </Button>
      </HStack>
      {(savedLogins.length > 0 || isOpen) && (
        <SwitchAccountDrawer
          isSelectLogin
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          isSwitchingSubaccount={isSwitchingSubaccount}
          setIsSwitchingSubaccount={setIsSwitchingSubaccount}
        />
      )}
    </VStack>
  );
}

/**
 * Two buttons of 46% take up 92% of the row and leave the rest for the gap between them.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', padding: theme.space(2) },
  text: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch' },
  button: { width: '46%' },
});
