/*
 * Opens a sheet on main accounts when the state reports a classification review that has neither a
 * decision nor a completion. Both buttons dismiss the sheet, and one of them also leads to the
 * verification page. Whether it is open follows from the state and the dismissal together, so it
 * also closes by itself once a decision arrives.
 */
import { Image, StyleSheet } from 'react-native';
import picture from '../assets/status/session-limit.png';
import { Button } from '../design-system/buttons/Button';
import { HStack } from '../design-system/layout/HStack';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { useOwnedState } from '../live/useOwnedState';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector } from '../store/selectors/userSelectors';
import { useVerificationState } from './records/useVerificationState';

/** Asks for new answers while the exchange reviews the investor classification. */
export function VerificationKycRefreshAlert() {
  const navigation = useAppNavigation();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const state = useVerificationState();
  const [{ isDismissed }, owned] = useOwnedState({ isDismissed: false }, [], true);
  // A review counts only while the whole verification is pending; with another status nothing is
  // due.
  const refresh = state?.status === 'pending' ? state.ic_refresh : undefined;
  // An empty ic_refresh object is enough to be due, while a completed_on of 5 or any decision ends
  // it.
  const isDue = refresh && !refresh.completed_on && !refresh.decision;
  // Used twice, as the sheet gets no title of its own and needs the label for screen readers.
  const title = t('VerificationKycRefreshAlert.titleIcRefresh');

  // The review remains due after this, so the isDismissed mark alone keeps the sheet closed.
  const dismiss = () => owned.set({ isDismissed: true });
  // Without the dismissal the sheet would stay open on the way to the verification page, because
  // navigating doesn't change the state.
  const verify = () => {
    dismiss();
    navigation.navigate(Screens.Verification);
  };

  return (
    <BottomSheet isOpen={isMain && Boolean(isDue) && !isDismissed} onDismiss={dismiss} aria-label={title} space={2}>
      <Image source={picture} style={styles.picture} />
      <Typography variant="h5" style={styles.text}>
        {title}
      </Typography>
      <Typography color={theme.color.lightGray[80]} style={styles.text}>
        {t('VerificationKycRefreshAlert.descriptionIcRefresh')}
      </Typography>
      <HStack space={1}>
        <Button variant="secondary" onPress={dismiss} style={styles.button} testID="kyc-refresh-cancel">
          {t('VerificationKycRefreshAlert.cancel')}
        </Button>
        <Button onPress={verify} style={styles.button} testID="kyc-refresh-verify">
          {t('VerificationKycRefreshAlert.verifyNow')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: 100, height: 100, alignSelf: 'center' },
  text: { textAlign: 'center' },
  button: { flex: 1 },
});
