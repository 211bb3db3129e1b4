/*
 * Lets the user choose between moving to the company in Panama and keeping the account for spot
 * trading. Both answers leave through `handleConsent`; the drawer neither sends the choice nor
 * closes itself afterwards, which is left to the parent. The move asks for more than the other
 * choice: its terms must be loaded and the checkbox ticked, both of which are tracked by
 * `usePanamaTerms`.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { Image, StyleSheet } from 'react-native';
import badConnection from '../../assets/status/bad-connection.png';
import { Button } from '../../design-system/buttons/Button';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ConsentCheckbox } from '../legal/ConsentCheckbox';
import { usePanamaTerms } from '../legal/usePanamaTerms';

interface ICRefreshConsentDrawerProps {
  isOpen: boolean;
  /**
   * Dismissing the drawer isn't an answer: `handleConsent` isn't called with false, so consent is
   * neither given nor refused.
   */
  onDismiss: () => void;
  /** True moves the account to the company in Panama; false keeps it, with spot trading only. */
  handleConsent: (isTransferAccepted: boolean) => void;
  /** False while a choice is being sent, or while it isn't known whether one is due. */
  canChoose: boolean;
  /** Whether the choice is being sent. */
  isBusy: boolean;
}

/** Asks users who become retail investors for their consent to move to the company in Panama. */
export function ICRefreshConsentDrawer({
  isOpen,
  onDismiss,
  handleConsent,
  canChoose,
  isBusy,
}: ICRefreshConsentDrawerProps) {
  // The checkbox is disabled until `areLoaded`, and the button for Panama tests `areLoaded` again,
  // so a tick alone doesn't enable it. `read` runs when the link in the second description is
  // pressed.
  const { areLoaded, isTicked, setIsTicked, read } = usePanamaTerms(isOpen);
  const title = t('ICRefreshConsent.title');

  // With the terms loaded, `canChoose` true and no tick, the spot button works and the one for
  // Panama doesn't. With `canChoose` false, both buttons and the checkbox are off. The sheet
  // itself gets `isBusy`, which stays false while it is merely unknown whether a choice is due.
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} isBusy={isBusy} aria-label={title} withContainer={false}>
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
        <VStack space={2} style={styles.content}>
          <Image source={badConnection} style={styles.picture} />
          <Typography variant="h6">{title}</Typography>
          <Typography variant="body3">{t('ICRefreshConsent.description1')}</Typography>
          <Typography variant="body3">
            {t('ICRefreshConsent.description2')}{' '}
            <Link variant="body3" onPress={read} testID="consent-terms">
              {t('ICRefreshConsent.here')}
              {t('sentence.end')}
            </Link>
          </Typography>
          <HorizontalDivider />
          <ConsentCheckbox
            isChecked={isTicked}
            onChange={setIsTicked}
            isDisabled={!areLoaded || !canChoose}
            testID="consent-read"
          >
            {t('ICRefreshConsent.confirmation')}
          </ConsentCheckbox>
          <Button
            variant="secondary"
            isDisabled={!canChoose}
            onPress={() => handleConsent(false)}
            testID="consent-spot"
          >
            {t('ICRefreshConsent.switchToSpot')}
          </Button>
          <Button
            isDisabled={!isTicked || !areLoaded || !canChoose}
            onPress={() => handleConsent(true)}
            testID="consent-panama"
          >
            {t('ICRefreshConsent.switchToPanama')}
          </Button>
        </VStack>
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

/**
 * The sheet is used with `withContainer` off, so the background, the rounded corners and the
 * padding are set here.
 */
const styles = StyleSheet.create({
  // Lets the sheet scroll on small phones
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: theme.color.darkGray[100] },
  content: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 56 },
  picture: { width: 140, height: 140, alignSelf: 'center' },
});
