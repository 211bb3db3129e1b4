/*
 * Draws the sheet in which a user sets up a passkey or an authenticator app. The state and the
 * steps come from `useNewKey`, and this code only picks what to show for them. Until there is a
 * secret, the sheet introduces the chosen method, with a field for the name while `isNaming` is
 * set. Once there is one, it shows the secret, the fields for the code and the remaining time. One
 * button serves all steps through `continueSetup`, and dismissing the sheet calls `cancel`.
 */
import { Image, StyleSheet } from 'react-native';
import appPicture from '../../assets/SecurityKeys/connectVia2Fa.png';
import passkeyPicture from '../../assets/SecurityKeys/connectViaPassKey.png';
import { ErrorText } from '../../design-system/form/ErrorText';
import { Form } from '../../design-system/form/Form';
import { SubmitButton } from '../../design-system/form/SubmitButton';
import { Input } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Spacer } from '../../design-system/layout/Spacer';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ActivationCode } from './ActivationCode';
import { OtpCodeInput } from './OtpCodeInput';
import { type NewKeyOptions, useNewKey } from './useNewKey';

/**
 * Links the name field to its `InputAccessoryView`. Both must use the same ID, or the bar with the
 * hint and the "done" action won't belong to the field.
 */
const NAME_INPUT_ID = 'securityKeyNameInput';

/** Adds a second factor. Open while `tfaMethod` of the surrounding `SecurityKeysProvider` is set. */
export function AddTfaDrawer(options: NewKeyOptions) {
  const newKey = useNewKey(options);
  // `secret` decides between the introduction and the code step, so it must remain undefined until
  // there is something to copy. `nameError` serves both steps: it replaces the hint below the
  // name, and appears as an error text below the code. While it is set, the button is disabled, so
  // it has to be cleared before the user can continue.
  const { tfaMethod, secret, nameError } = newKey;
  // Also false while `tfaMethod` is null, so a closed sheet holds the picture and texts of the
  // authenticator app.
  const isPasskey = tfaMethod === 'passkey';
  const title = t(isPasskey ? 'AddKeySection.addPassKey' : 'AddKeySection.add2Fa');

  // The sheet's label follows the step: the method's title at first, then the title of the
  // activation code. The name field turns invalid only for `isNameTaken`, though the hint turns
  // red for any `nameError`. `isAdding` also disables the button, so that a second press can't
  // continue while a key is being added.
  return (
    <BottomSheet
      isOpen={tfaMethod !== null}
      onDismiss={newKey.cancel}
      aria-label={secret === undefined ? title : t('ActivationCode.title')}
      snapPoints={['90%']}
      isContentFullScreen
    >
      <KeyboardAwareScrollView extraScrollHeight={200}>
        <Form>
          <VStack space={3}>
            {secret === undefined && (
              <VStack space={2} alignItems="center">
                <Image source={isPasskey ? passkeyPicture : appPicture} style={styles.picture} />
                <Typography variant="h5" style={styles.centred}>
                  {title}
                </Typography>
                <Typography color={theme.color.lightGray[100]} style={styles.centred}>
                  {t(isPasskey ? 'AddKeySection.passKeyInfo' : 'AddKeySection.info2Fa')}
                </Typography>
              </VStack>
            )}
            {newKey.isNaming && (
              <VStack space={1}>
                <Typography variant="h6">
                  {t(isPasskey ? 'AddKeySection.uniqueNamePasskey' : 'AddKeySection.uniqueNameAuthApp')}
                </Typography>
                <Input
                  value={newKey.keyName}
                  onChangeText={newKey.setKeyName}
                  placeholder={t('AddKeySection.nameInputPlaceholder')}
                  isInvalid={newKey.isNameTaken}
                  autoComplete="username-new"
                  autoCapitalize="none"
                  autoCorrect={false}
                  keyboardType="default"
                  inputAccessoryViewID={NAME_INPUT_ID}
                  testID="AddTfaDrawer.name"
                />
                <InputAccessoryView
                  id={NAME_INPUT_ID}
                  infoText={t('AddKeySection.accessoryViewText')}
                  actionText={t('AddKeySection.done')}
                />
                <Typography
                  variant="body3"
                  color={nameError ? theme.color.error[200] : theme.color.lightGray[200]}
                  testID="AddTfaDrawer.hint"
                >
                  {nameError ?? t('AddKeySection.inputHint')}
                </Typography>
              </VStack>
            )}
            {secret !== undefined && (
              <>
                <ActivationCode secret={secret} />
                <VStack space={1.5}>
                  <Typography variant="h6">{t('AddKeySection.otpInputTitle')}</Typography>
                  <OtpCodeInput onChangeText={newKey.setCode} />
                  <NestedTextContainer>
                    <Typography>{`${t('AddKeySection.timeRemaining')} `}</Typography>
                    <Typography variant="body1Bold" testID="AddTfaDrawer.time">
                      {newKey.time}
                    </Typography>
                  </NestedTextContainer>
                  {nameError && <ErrorText>{nameError}</ErrorText>}
                </VStack>
              </>
            )}
            <SubmitButton
              isDisabled={Boolean(nameError) || newKey.isAdding}
              onPress={() => void newKey.continueSetup()}
              testID="AddTfaDrawer.continue"
            >
              {t('AddKeySection.continue')}
            </SubmitButton>
          </VStack>
        </Form>
        <Spacer size={25} />
      </KeyboardAwareScrollView>
    </BottomSheet>
  );
}

/**
 * `textAlign` is needed besides the centred stack, which centres the text's box but not the lines
 * within it once they wrap.
 */
const styles = StyleSheet.create({
  picture: { width: 84, height: 84 },
  centred: { textAlign: 'center' },
});
