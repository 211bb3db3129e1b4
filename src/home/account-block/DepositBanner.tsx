/*
 * Shows a banner with a deposit button if three conditions hold together: a main account,
 * verification level 1 and no funds. As long as one of them is still unknown, the component
 * renders nothing, so the banner doesn't flash up during loading. The button opens the deposit
 * screen with BTC preselected.
 */
import { StyleSheet } from 'react-native';
import background from '../../assets/deposit-banner.png';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Banner } from '../../design-system/status/Banner';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useVerificationLevel } from '../../session/useVerificationLevel';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { portfolioSelector } from '../../store/selectors/orderSelectors';
import { accountTypeSelector } from '../../store/selectors/userSelectors';

/**
 * Compared for equality, so a user with any other level, a higher one included, doesn't get the
 * banner.
 */
const VERIFIED = 1;

/** Invites verified users without funds to make their first deposit. */
export function DepositBanner() {
  const navigation = useAppNavigation();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const isVerified = useVerificationLevel()?.level === VERIFIED;
  // Worked out inside the selector, so that the component re-renders on the changed answer and not
  // on each balance update.
  const isEmpty = useAppSelector((state) => {
    const currencies = Object.keys(currenciesSelector(state));
    // The strict comparison matters: without a portfolio, or without an entry for the currency,
    // the balance is undefined and doesn't count as empty. ETHW is passed over whatever its
    // balance.
    const hasNone = (currency: string) => currency === 'ETHW' || portfolioSelector(state)?.[currency]?.balance === 0;
    // every is true for an empty array, so without the length check the user would seem to have no
    // funds before the currencies are loaded.
    return currencies.length > 0 && currencies.every(hasNone);
  });
  if (!isMain || !isVerified || !isEmpty) return null;

  return (
    <Banner backgroundSource={background}>
      <VStack space={1} alignItems="flex-start" style={styles.texts}>
        <Typography variant="h6">{t('DepositBanner.title')}</Typography>
        <Typography variant="body3" color={theme.color.lightGray[80]} style={styles.description}>
          {t('DepositBanner.description')}
        </Typography>
        <Button
          small
          style={styles.button}
          testID="DepositBanner.button"
          onPress={() => navigation.navigate(Screens.Deposit, { currency: 'BTC' })}
        >
          {t('DepositBanner.button')}
        </Button>
      </VStack>
    </Banner>
  );
}

const styles = StyleSheet.create({
  texts: { maxWidth: 212 },
  description: { maxWidth: 180 },
  button: { width: 121 },
});
