/*
 * Warns the user before a broker's confirmations are switched off, and enables the button for it
 * only once a box is ticked. The outer component sets up the sheet and passes the callbacks on,
 * while the inner one keeps the tick. Cancelling calls `onDismiss` alone; removing calls
 * `onConfirm` and then `onDismiss`. Whether the sheet is open is up to the parent.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import picture from '../../assets/illustrations/broker-front-badge.png';
import { Button } from '../../design-system/buttons/Button';
import { CheckboxPicture } from '../../design-system/buttons/Checkbox';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type WarningProps = { brokerName: string; onConfirm: () => void; onDismiss: () => void };

/**
 * `onDismiss` is taken out of the sheet's props and comes from `WarningProps` instead, because the
 * cancel button needs it as a required function without arguments.
 */
type OnScreenConfirmationBottomSheetProps = Omit<BottomSheetProps, 'children' | 'title' | 'onDismiss'> & WarningProps;

/** A warning before a broker's trades no longer need the user's confirmation. */
export const OnScreenConfirmationBottomSheet = ({
  brokerName,
  onConfirm,
  onDismiss,
  ...props
}: OnScreenConfirmationBottomSheetProps) => (
  <BottomSheet
    title={t('OnScreenConfirmationBottomSheet.title')}
    withHeaderCloseButton
    {...props}
    onDismiss={onDismiss}
  >
    <Warning brokerName={brokerName} onConfirm={onConfirm} onDismiss={onDismiss} />
  </BottomSheet>
);

/** A component of its own, so that its box is unticked whenever the sheet opens. */
function Warning({ brokerName, onConfirm, onDismiss }: WarningProps) {
  // Nothing here sets it back to false: that depends on the sheet mounting its content anew at
  // each opening.
  const [isChecked, setIsChecked] = useState(false);
  // Used as both the label and the visible text, so a screen reader says what is on screen.
  const consent = t('OnScreenConfirmationBottomSheet.consent');
  // The whole consent row can be pressed, text included. The checkbox in it gets no handler, so
  // the role and the checked state are on the `Pressable`.
  return (
    <VStack space={2} alignItems="center">
      <Image source={picture} style={styles.picture} />
      <Typography variant="subtitle1" style={styles.text}>
        {t('OnScreenConfirmationBottomSheet.question', { brokerName })}
      </Typography>
      <Typography color={theme.color.lightGray[80]} style={styles.text}>
        {t('OnScreenConfirmationBottomSheet.warning', { brokerName })}
      </Typography>
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={consent}
        onPress={() => setIsChecked(!isChecked)}
        testID="confirmation-removal.consent"
      >
        <HStack space={1}>
          <CheckboxPicture isChecked={isChecked} isLarge />
          <Typography variant="body3" style={styles.consent}>
            {consent}
          </Typography>
        </HStack>
      </Pressable>
      <HStack space={1} style={styles.buttons}>
        <Button variant="secondary" onPress={onDismiss} style={styles.button} testID="confirmation-removal.cancel">
          {t('OnScreenConfirmationBottomSheet.cancel')}
        </Button>
        <Button
          variant="error"
          isDisabled={!isChecked}
          onPress={() => {
            // Not awaited: the sheet is dismissed before the outcome of the change is known, so a
            // failure has to be reported elsewhere.
            onConfirm();
            onDismiss();
          }}
          style={styles.button}
          testID="confirmation-removal.remove"
        >
          {t('OnScreenConfirmationBottomSheet.remove')}
        </Button>
      </HStack>
    </VStack>
  );
}

/**
 * The column centres its items, so `buttons` has to stretch to get the full width, which `flex: 1`
 * then splits evenly between the two.
 */
const styles = StyleSheet.create({
  picture: { width: 84, height: 84 },
  text: { textAlign: 'center' },
  consent: { flexShrink: 1 },
  buttons: { alignSelf: 'stretch' },
  button: { flex: 1 },
});
