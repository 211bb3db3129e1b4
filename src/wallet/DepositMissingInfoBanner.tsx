/*
 * Renders a warning with a button to the deposit screen, but only while the given currency is in
 * the list of those with missing deposit information. It keeps no state of its own: when the
 * hook's list no longer has the currency, the banner renders nothing.
 */
import { Image, StyleSheet } from 'react-native';
import background from '../assets/depositMissingInfo/deposit-missing-info-background.png';
import picture from '../assets/illustrations/deposit-missing-info.png';
import { Button } from '../design-system/buttons/Button';
import { VStack } from '../design-system/layout/VStack';
import { Banner } from '../design-system/status/Banner';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useMissingDepositInfo } from '../session/useMissingDepositInfo';

/** Warns that withdrawals are blocked until the user completes the information about a deposit. */
export function DepositMissingInfoBanner({ currency }: { currency: string }) {
  const navigation = useAppNavigation();
  // The comparison is exact, so the code must be spelled as in the list. Both hooks run before
  // this return; a hook added below it would be skipped on some renders and break React's hook
  // order.
  if (!useMissingDepositInfo().includes(currency)) return null;
  return (
    <Banner backgroundSource={background} containerStyle={styles.banner}>
      <VStack space={1} alignItems="flex-start" style={styles.content}>
        <VStack space={1} style={styles.texts}>
          <Typography variant="h6">{t('DepositMissingInfoBanner.title')}</Typography>
          <Typography variant="body3" color={theme.color.lightGray[80]}>
            {t('DepositMissingInfoBanner.description')}
          </Typography>
        </VStack>
        <Button
          small
          variant="secondary"
          icon="arrowRedo"
          onPress={() => navigation.navigate(Screens.Deposit, { currency })}
          testID="go-to-deposit"
        >
          {t('DepositMissingInfoBanner.goToDeposit')}
        </Button>
      </VStack>
      <Image source={picture} style={styles.picture} />
    </Banner>
  );
}

/**
 * The picture is positioned absolutely and takes no space in the layout, so the texts are capped
 * at 62% to stay clear of it. Padding aside, on a banner 350 wide the picture starts at 350 - 20 -
 * 98 = 232, and the texts end at 217.
 */
const styles = StyleSheet.create({
  banner: { marginTop: 16, marginHorizontal: 0, borderRadius: 16, overflow: 'hidden' },
  content: { flex: 1 },
  texts: { maxWidth: '62%' },
  picture: { position: 'absolute', top: 20, right: 20, width: 98, height: 98 },
});
