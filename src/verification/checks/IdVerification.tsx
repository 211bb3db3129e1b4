/*
 * Lets the user prove their identity with a file or a photo, first in a sheet that offers both
 * ways and then on the vendor's page in a second sheet. A press starts a check through `check`,
 * and the page opens later, when its address has arrived. The state of the check lives in the hook
 * behind `check`, whereas `isOpen` belongs to the parent, so the two are brought in line by the
 * effect below.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { JumioWebview } from './JumioWebview';
import type { VendorCheck } from './useVendorCheck';

interface IdVerificationProps {
  /** Whether the choice between a file and a photo is open. */
  isOpen: boolean;
  onDismiss: () => void;
  check: VendorCheck;
  cancelVerification: () => void;
}

const { lightGray, darkGray } = theme.color;

/** The vendor's workflow ids. */
const WORKFLOWS = { file: 202, photo: 201 } as const;

export function IdVerification({ isOpen, onDismiss, check, cancelVerification }: IdVerificationProps) {
  const { jumioUrl, pageUrl, isJumioOpen, isStarting, start, openPage, stopWaiting, finish, closePage } = check;
  const title = t('IdVerification.idVerification');

  // The choice is merely hidden while the page is open. Unless the parent turns `isOpen` off, it
  // would come back when the page closes. An `onDismiss` with a new identity runs this again while
  // the page is open, so repeated calls must do no harm.
  useEffect(() => {
    if (isJumioOpen) onDismiss();
  }, [isJumioOpen, onDismiss]);

  // Once an address is known, both buttons continue on that page and `way` has no effect. Without
  // one, 'photo' starts workflow 201 and 'file' starts 202.
  const choice = (way: keyof typeof WORKFLOWS, text: string, hint: string) => (
    <>
      <Button
        isDisabled={isStarting}
        // The check may have been started on another device meanwhile
        onPress={() => (jumioUrl ? openPage() : void start({ type: 'id', workflow: WORKFLOWS[way] }))}
        testID={`id-${way}`}
      >
        {text}
      </Button>
      <Typography variant="body3" color={lightGray[200]}>
        {hint}
      </Typography>
    </>
  );

  return (
    <>
      <BottomSheet
        isOpen={isOpen && !isJumioOpen}
        onDismiss={() => {
          // Otherwise an address that arrives after the sheet was dismissed would still open the
          // page.
          stopWaiting();
          onDismiss();
        }}
        title={title}
        enableDynamicSizing
        space={2}
      >
        {choice('file', t('IdVerification.uploadId'), t('IdVerification.idDescription'))}
        <HStack space={1} alignItems="center">
          <View style={styles.line} />
          <Typography color={lightGray[200]}>{t('IdVerification.or')}</Typography>
          <View style={styles.line} />
        </HStack>
        {choice('photo', t('IdVerification.photoOfId'), t('IdVerification.photoOfIdDescription'))}
      </BottomSheet>
      <JumioWebview
        url={pageUrl}
        isOpen={isJumioOpen}
        title={title}
        onSuccess={finish}
        onDismiss={() => {
          // `closePage` has to run on each dismissal, as it also hides the page. It returns false
          // for a check that wasn't started during this visit, which is therefore kept.
          if (closePage()) cancelVerification();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ line: { flex: 1, height: 1, backgroundColor: darkGray[20] } });
