/*
 * Shows a bottom sheet with three warnings and runs the given reset once the user confirms. The
 * name selects the texts, while the parent owns the open state and closes the sheet through
 * onDismiss.
 */
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

/**
 * The message id of the confirm button for each drawer. AppResetDrawer reuses its title, so the id
 * can't be built from the name like the other texts.
 */
const CONFIRMATIONS = {
  ResetTutorialDrawer: 'ResetTutorialDrawer.confirm',
  ClearSessionsDrawer: 'ClearSessionsDrawer.confirm',
  AppResetDrawer: 'AppResetDrawer.title',
} as const;

/**
 * Derived from the keys above, so a new drawer needs its confirm text there before its name
 * type-checks.
 */
export type ResetDrawerName = keyof typeof CONFIRMATIONS;

interface ResetDrawerProps {
  /** The prefix of its message ids */
  name: ResetDrawerName;
  isOpen: boolean;
  onDismiss: () => void;
  reset: () => Promise<void>;
}

/** Asks for confirmation before a reset. The sheet can't be closed while the reset is running. */
export function ResetDrawer({ name, isOpen, onDismiss, reset }: ResetDrawerProps) {
  // Dismisses only after the reset has resolved; if it rejects, onDismiss is skipped here. While
  // isBusy is true, both buttons are disabled, so a second press can't start another reset.
  const [confirm, isBusy] = useSafeAsyncCallback(async () => {
    await reset();
    onDismiss();
  });
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} title={t(`${name}.title`)} space={2} isBusy={isBusy}>
      <Typography variant="body3">{t(`${name}.warning1`)}</Typography>
      <Typography variant="body3">{t(`${name}.warning2`)}</Typography>
      <Typography variant="body3">{t(`${name}.warning3`)}</Typography>
      <VStack space={1}>
        <Button variant="error" isDisabled={isBusy} onPress={() => void confirm()} testID="confirm-reset">
          {t(CONFIRMATIONS[name])}
        </Button>
        <Button variant="secondary" isDisabled={isBusy} onPress={onDismiss}>
          {t(`${name}.cancel`)}
        </Button>
      </VStack>
    </BottomSheet>
  );
}
