/*
 * Opens a sheet while at least one currency has a deposit that lacks information, and leads the
 * user to where it can be completed. The list of currencies decides whether the sheet may open,
 * and how many there are decides where its button goes.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import picture from '../../assets/illustrations/deposit-missing-info.png';
import { Button } from '../../design-system/buttons/Button';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useMissingDepositInfo } from '../../session/useMissingDepositInfo';

/** Asks the user to complete the information about deposits that are on hold. */
export function DepositMissingInfoAlert() {
  const navigation = useAppNavigation();
  // Kept in this component only: the sheet stays closed for as long as it is mounted, even if
  // another currency joins the list, and may open again after a new mount.
  const [isDismissed, setIsDismissed] = useState(false);
  const currencies = useMissingDepositInfo();

  const goToWallet = () => {
    // With BTC alone the button opens the deposit screen for BTC. With BTC and ETH it opens the
    // wallet, where the user can choose. The list can't be empty here, as the sheet is closed
    // then.
    const [currency = '', ...others] = currencies;
    if (others.length) navigation.navigate(Screens.Wallet, { openAction: 'deposit' });
    else navigation.navigate(Screens.Deposit, { currency });
  };

  return (
    <BottomSheet
      isOpen={currencies.length > 0 && !isDismissed}
      onDismiss={() => setIsDismissed(true)}
      aria-label={t('DepositMissingInfoAlert.title')}
      space={2}
    >
      <Image source={picture} style={styles.picture} />
      <Typography variant="h5" style={styles.text}>
        {t('DepositMissingInfoAlert.title')}
      </Typography>
      <Typography color={theme.color.lightGray[80]} style={styles.text}>
        {t('DepositMissingInfoAlert.description')}
      </Typography>
      <Button onPress={goToWallet}>{t('DepositMissingInfoAlert.goToWallet')}</Button>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: 120, height: 120, alignSelf: 'center' },
  text: { textAlign: 'center' },
});
