/*
 * Shows a bottom sheet that collects the second factor for one request: a typed code, a passkey,
 * or a choice between the two. The requirement's keys are split by type, and each kind that is
 * present gets its own section with name tags and a confirm button. Both ways end in onAccept with
 * the requirement's challenge and the authorization data, which is either the code itself or the
 * result of the passkey prompt. One busy flag covers prompting and sending, and it disables the
 * buttons and is handed to the sheet.
 */
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../../api-client/types/security';
import { Button } from '../../design-system/buttons/Button';
import { Input } from '../../design-system/inputs/Input';
import { InputElementPaste } from '../../design-system/inputs/InputElementPaste';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { FocusKeepingView } from '../../platform/touch/FocusKeepingView';
import { getPasskeyAuthorizationData } from '../passkeys/getPasskeyAuthorizationData';
import { SecurityKeyNameTag } from '../security-keys/SecurityKeyNameTag';
import { useSecurityKeys } from '../security-keys/useSecurityKeys';

/**
 * The most characters the user can type into the code field. The accept button asks only for a
 * non-empty code, so this is an upper bound and not a check for completeness.
 */
const CODE_LENGTH = 6;

type SecurityKeyModalProps = {
  isOpen: boolean;
  /** Called with false to cancel. Has no effect while the request is being sent. */
  setIsOpen: (isOpen: boolean) => void;
  /**
   * Supplies the challenge that goes back with either kind of authorization, and the rp_id and
   * credential ids for the passkey prompt.
   */
  securityKeyRequirement: SecurityKeyRequirement;
  /** Sends the request again. Further calls for the same requirement do nothing. */
  onAccept: (authorization: SecurityKeyAuthorization) => Promise<void>;
  /** Does nothing once the request is being sent. */
  onCancel: () => void;
  /** Whether the confirmed request is being sent. The sheet ignores presses and swipes meanwhile. */
  isSending: boolean;
};

/**
 * Taken from the requirement's own list type, so that it follows any change to the API type.
 */
type RequiredKey = SecurityKeyRequirement['security_keys'][number];

/** The sheet's minimum height in percent of the screen; undefined if it offers no key. */
function getHeight(isTyping: boolean, hasCodeKeys: boolean, hasPasskeys: boolean): number | undefined {
  // Leaves room for the keyboard
  if (isTyping) return 77;
  // Percentages of the window height: 67 for both sections, 50 for the code section alone. On a
  // window 800 high, 50 gives a minimum of 400.
  if (hasCodeKeys) return hasPasskeys ? 67 : 50;
  // Passkeys alone need no text field, so 42 is enough. With neither kind the result stays
  // undefined, and so does the minHeight computed from it.
  return hasPasskeys ? 42 : undefined;
}

/** Asks for a second factor. Each request gets its own sheet, so that the code field starts empty. */
export function SecurityKeyModal({
  isOpen,
  setIsOpen,
  securityKeyRequirement,
  onAccept,
  onCancel,
  isSending,
}: SecurityKeyModalProps) {
  const { securityKeys } = useSecurityKeys();
  // Read through the hook, so that the minimum height follows a rotation or a resized window.
  const screenHeight = useWindowDimensions().height;
  const [code, setCode] = useState('');
  // Follows focus and blur of the code field. While it is true, the height is 77 percent,
  // whichever kinds of keys there are.
  const [isTyping, setIsTyping] = useState(false);

  // A requirement without a list counts as an empty one: neither section appears, and only the
  // close and cancel buttons are left.
  const { challenge, rp_id, security_keys = [] } = securityKeyRequirement;
  const codeKeys = security_keys.filter(({ type }) => type === 'tfa');
  const passkeys = security_keys.filter(({ type }) => type === 'u2f');
  // The name is the link between a required key and its record. Without a record this gives
  // undefined: a code key then gets no tag, while a passkey gets one as long as it has a name.
  const recordOf = (name: string) => securityKeys.find((key) => key.name === name);
  // React needs distinct keys among the tags, so the credential_id is preferred and the name is
  // used only where there is none.
  const tagOf = ({ name, credential_id }: RequiredKey) => (
    <SecurityKeyNameTag key={credential_id ?? name} securityKey={recordOf(name)} securityKeyName={name} />
  );

  // The prompt and onAccept share one try block, so a rejection of either ends here and the sheet
  // stays usable for another attempt.
  const [confirmWithPasskey, isPrompting] = useSafeAsyncCallback(async () => {
    try {
      // Keys without a credential_id become an empty array, which flatMap drops: 'a', undefined,
      // 'b' turns into ['a', 'b'].
      const credential_ids = passkeys.flatMap(({ credential_id }) => credential_id ?? []);
      const authorization_data = await getPasskeyAuthorizationData({ challenge, rp_id, credential_ids });
      await onAccept({ challenge, authorization_data });
    } catch {
      // The prompt was cancelled or failed: the user may try again or use another key
    }
  });
  // Sending is the caller's state, prompting is this component's own. The controls must stop for
  // both, or a code could be submitted while the passkey prompt is still open.
  const isBusy = isSending || isPrompting;

  const height = getHeight(isTyping, codeKeys.length > 0, passkeys.length > 0);
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={() => setIsOpen(false)}
      isBusy={isBusy}
      aria-label={t('SecurityKeyScreen.2faConfirmation')}
      containerStyle={{ minHeight: height && (height / 100) * screenHeight }}
    >
      <FocusKeepingView style={styles.content}>
        <HStack space={2} justifyContent="space-between">
          <Typography variant="h6">{t('SecurityKeyScreen.2faConfirmation')}</Typography>
          <Pressable
            role="button"
            aria-label={t('BottomSheetHeader.close')}
            biggerHitbox
            touchHeight={40}
            disabled={isBusy}
            onPress={() => setIsOpen(false)}
            testID="SecurityKeyModal.close"
          >
            <Icon name="close" size={16} />
          </Pressable>
        </HStack>
        {codeKeys.length > 0 && (
          <Keys tags={codeKeys.filter(({ name }) => recordOf(name)).map(tagOf)}>
            <Input
              value={code}
              onChangeText={setCode}
              maxLength={CODE_LENGTH}
              keyboardType="number-pad"
              autoComplete="one-time-code"
              onFocus={() => setIsTyping(true)}
              onBlur={() => setIsTyping(false)}
              accessibilityLabel={t('SecurityKeyScreen.2faConfirmation')}
              testID="SecurityKeyModal.code"
              rightElement={<InputElementPaste onPaste={setCode} />}
            />
            <Button
              isDisabled={isBusy || !code}
              onPress={() => void onAccept({ challenge, authorization_data: code })}
              testID="SecurityKeyModal.accept"
            >
              {t('SecurityKeyScreen.accept')}
            </Button>
          </Keys>
        )}
        {codeKeys.length > 0 && passkeys.length > 0 && (
          <HStack justifyContent="space-between">
            <View style={styles.line} />
            <Typography variant="body3">or</Typography>
            <View style={styles.line} />
          </HStack>
        )}
        {passkeys.length > 0 && (
          <Keys tags={passkeys.filter(({ name }) => name).map(tagOf)}>
            <Button
              isDisabled={isBusy}
              onPress={() => void confirmWithPasskey()}
              testID="SecurityKeyModal.confirmWithPasskey"
            >
              {t('SecurityKeyScreen.confirmWithPasskey')}
            </Button>
          </Keys>
        )}
        <Button variant="secondary" isDisabled={isBusy} onPress={onCancel} testID="SecurityKeyModal.cancel">
          {t('SecurityKeyScreen.cancel')}
        </Button>
      </FocusKeepingView>
    </BottomSheet>
  );
}

/** The names of the keys of one kind, above the input for them. */
function Keys({ tags, children }: PropsWithChildren<{ tags: ReactNode[] }>) {
  // The row is left out when there are no tags, so a section whose keys have no tag still shows
  // its text and its controls.
  return (
    <VStack space={1.5}>
      <Typography variant="body3">{t('SecurityKeyScreen.info')}</Typography>
      {tags.length > 0 && (
        <HStack space={1} style={styles.tags}>
          {tags}
        </HStack>
      )}
      {children}
    </VStack>
  );
}

/**
 * The two lines take 40% of the row each, which leaves 20% for the word between them.
 */
const styles = StyleSheet.create({
  content: { gap: theme.space(1.5) },
  tags: { flexWrap: 'wrap' },
  line: { width: '40%', height: 2, backgroundColor: theme.color.darkGray[10] },
});
