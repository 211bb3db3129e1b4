/*
 * Runs the screen on which a PIN is chosen. CodeField hands each complete code to enter, which
 * keeps the first one in state, compares the second with it and, on a match, stores the PIN before
 * it turns the lock on. The message and the choice between field and button follow from that
 * state.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSetting } from '../../config/useSetting';
import { Button } from '../../design-system/buttons/Button';
import { HeaderBackButton } from '../../design-system/press/HeaderBackButton';
import { Screen } from '../../design-system/screen/Screen';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, Stacks, useAppNavigation } from '../../navigation/routes';
import { useCanChangeLock } from '../../session/useCanChangeLock';
import { useReportUnstored } from '../../session/useReportUnstored';
import { CodeField } from './CodeField';
import { PinLayout } from './PinLayout';
import { savePin } from './storedPin';

/** Lets the user set a new PIN by typing it twice. */
export function SetPin() {
  const navigation = useAppNavigation();
  const [, setIsPinEnabled] = useSetting('pinEnabled');
  const canChange = useCanChangeLock();
  const reportUnstored = useReportUnstored();
  // Empty while the next code counts as a first entry. A complete code has four digits, so it can
  // never equal this by accident.
  const [firstEntry, setFirstEntry] = useState('');
  const [hasMismatch, setHasMismatch] = useState(false);
  const [isSaved, setIsSaved] = useState(false);

  const goToSettings = () =>
    navigation.navigate(
      Stacks.BottomTabs,
      { screen: Stacks.Menu, params: { screen: Screens.Settings, initial: false } },
      { pop: true },
    );

  const enter = async (pin: string) => {
    setHasMismatch(firstEntry !== '' && pin !== firstEntry);
    // Nobody could open a lock without a stored PIN
    const isStored = pin === firstEntry && (await canChange()) && reportUnstored(await savePin(pin));
    // Any second entry starts over, even a matching one that wasn't stored. After 1111 and 2222, a
    // 3333 is a first entry again and needs another 3333.
    setFirstEntry(firstEntry ? '' : pin);
    if (isStored) setIsPinEnabled(true);
    setIsSaved(isStored);
    // False makes the field clear itself, which the first entry needs too, so that the code can be
    // typed again.
    return isStored;
  };

  // A mismatch has already emptied firstEntry, so without its own case the user would see the
  // opening text instead of the reason.
  const message = isSaved
    ? t('pinCode.newPinSet')
    : hasMismatch
      ? t('pinCode.pinNotMatch')
      : firstEntry
        ? t('pinCode.pinConfirm')
        : t('pinCode.foundsAndAccountSecure');
  return (
    <Screen>
      <PinLayout
        title={t('authMethod.setPin.title')}
        message={message}
        headerLeft={<HeaderBackButton onPress={goToSettings} />}
      >
        {isSaved ? (
          <Button onPress={goToSettings} style={styles.button}>
            Confirm
          </Button>
        ) : (
          <CodeField label={message} onEnter={enter} />
        )}
      </PinLayout>
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { marginTop: theme.space(3) } });
