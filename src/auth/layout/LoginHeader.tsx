/*
 * Draws the strip at the top of the login screens: optional language and back buttons, then the
 * network switch and the close button at the right-hand end. The strip grows with the top inset of
 * the safe area, so that its buttons stay below the status bar. The language button only opens a
 * picker, whose open state is held here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import headerBackground from '../../assets/login-header-background.png';
import { HStack } from '../../design-system/layout/HStack';
import { PictureBackground } from '../../design-system/layout/PictureBackground';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { LanguageSelect } from '../../menu/LanguageSelect';
import { useAppNavigation } from '../../navigation/routes';
import { LoginModalRightHeader } from './LoginModalRightHeader';

interface LoginHeaderProps {
  /**
   * Handed on to the right-hand part, which shows its close button either way.
   */
  withEnvSwitch?: boolean;
  withBackButton?: boolean;
  withLanguageSwitch?: boolean;
}

/** px below the status bar */
export const STRIP_HEIGHT = 38;

/** The bar at the top of the login screens. */
export function LoginHeader({
  withEnvSwitch = true,
  withBackButton = true,
  withLanguageSwitch = false,
}: LoginHeaderProps) {
  // Added to STRIP_HEIGHT for the full height: an inset of 47 gives 85, no inset gives 38.
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);

  // A lone child under space-between would sit at the left, so the row changes to flex-end when
  // neither left-hand button is shown.
  return (
    <PictureBackground source={headerBackground} style={styles.strip}>
      <VStack justifyContent="flex-end" style={[styles.column, { height: top + STRIP_HEIGHT }]}>
        <HStack justifyContent={withBackButton || withLanguageSwitch ? 'space-between' : 'flex-end'}>
          {withLanguageSwitch && (
            <IconButton
              icon="language"
              size={24}
              biggerHitbox
              touchHeight={STRIP_HEIGHT}
              aria-label={t('settings.languageSelect.selectYourLanguage')}
              testID="login-language"
              onPress={() => setIsChoosingLanguage(true)}
            />
          )}
          {withBackButton && (
            <IconButton
              icon="leftArrow"
              size={24}
              touchHeight={STRIP_HEIGHT}
              aria-label={t('HeaderBackButton.back')}
              testID="login-back"
              onPress={() => {
                // On the first route there is nothing to go back to, and React Navigation would
                // report an unhandled action in development.
                if (navigation.canGoBack()) navigation.goBack();
              }}
            />
          )}
          <LoginModalRightHeader withEnvSwitch={withEnvSwitch} />
        </HStack>
      </VStack>
      <LanguageSelect isOpen={isChoosingLanguage} onClose={() => setIsChoosingLanguage(false)} />
    </PictureBackground>
  );
}

/**
 * The zIndex keeps the shadow, and the testnet badge that hangs below the strip, above the screen
 * content that follows.
 */
const styles = StyleSheet.create({
  strip: { zIndex: 1, backgroundColor: theme.color.darkGray[200], ...theme.shadows.medium },
  column: { paddingHorizontal: 12, paddingBottom: 8 },
});
