import { Image, StyleSheet } from 'react-native';
import background from '../assets/depositMissingInfo/deposit-missing-info-background.png';
import picture from '../assets/mandatory-tfa.png';
import { Button } from '../design-system/buttons/Button';
import { VStack } from '../design-system/layout/VStack';
import { Banner } from '../design-system/status/Banner';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useIsMandatoryTfaCompliant } from './useIsMandatoryTfaCompliant';

/** Asks the user to add the security keys that the account requires, until they exist. */
export function MandatoryTfaBanner({ noMargin }: { noMargin?: boolean }) {
  const navigation = useAppNavigation();
  if (useIsMandatoryTfaCompliant()) return null;

  return (
    <Banner backgroundSource={background} containerStyle={[styles.banner, noMargin && styles.withoutMargin]}>
      <VStack space={1} alignItems="flex-start" style={styles.texts}>
        <Typography variant="h6">{t('MandatoryTfaBanner.title')}</Typography>
        <Typography variant="body3" color={theme.color.lightGray[80]} style={styles.description}>
          {t('MandatoryTfaBanner.description')}
        </Typography>
        <Button
          small
          variant="secondary"
          style={styles.button}
          testID="MandatoryTfaBanner.button"
          onPress={() => navigation.navigate(Screens.SecurityKeys)}
        >
          {t('MandatoryTfaBanner.button')}
        </Button>
      </VStack>
      <Image source={picture} style={styles.picture} />
    </Banner>
  );
}

const styles = StyleSheet.create({
  banner: { borderRadius: 8, overflow: 'hidden' },
  withoutMargin: { marginHorizontal: 0 },
  texts: { maxWidth: 230 },
  description: { maxWidth: 220 },
  button: { width: 200 },
  picture: { position: 'absolute', right: 10, width: 94, height: 94 },
});
