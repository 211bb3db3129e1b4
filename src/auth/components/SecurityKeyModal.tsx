import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { Input } from '../../design-system/inputs/Input';
import { InputElementPaste } from '../../design-system/inputs/InputElementPaste';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { getPasskeyAuthorizationData } from '../hooks/usePasskey';
import { useSecurityKeys } from '../hooks/useSecurityKeys';
import type { SecurityKeyModalProps } from '../types';
import { SecurityKeyNameTag } from './SecurityKeyNameTag';

const CODE_LENGTH = 6;

/** Asks for a second factor. It serves one request: each has a sheet of its own, with an empty code field. */
export function SecurityKeyModal({
  isOpen,
  setIsOpen,
  securityKeyRequirement,
  onAccept,
  onCancel,
  isSending,
}: SecurityKeyModalProps) {
  const { securityKeys } = useSecurityKeys();
  const [code, setCode] = useState('');
  const [isPrompting, setIsPrompting] = useState(false);
  const isBusy = isSending || isPrompting;
  if (!securityKeyRequirement) return null;

  const { challenge, rp_id, security_keys } = securityKeyRequirement;
  const recordOf = (name: string) => securityKeys.find((key) => key.name === name);
  const codeKeys = security_keys.filter(({ type }) => type === 'tfa');
  const passkeys = security_keys.filter(({ type }) => type === 'u2f');

  const confirmWithPasskey = async () => {
    setIsPrompting(true);
    try {
      const credential_ids = passkeys.flatMap(({ credential_id }) => credential_id ?? []);
      const authorization_data = await getPasskeyAuthorizationData({ challenge, rp_id, credential_ids });
      await onAccept({ challenge, authorization_data });
    } catch {
      // The prompt was cancelled or failed: the user may try again or take another key
    }
    setIsPrompting(false);
  };

  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={() => setIsOpen(false)}
      title={t('SecurityKeyScreen.2faConfirmation')}
      enablePanDownToClose={!isBusy}
      disableBackdropPress={isBusy}
      space={2}
    >
      {codeKeys.length > 0 && (
        <VStack space={1.5}>
          <Typography variant="body3">{t('SecurityKeyScreen.info')}</Typography>
          <HStack space={1}>
            {codeKeys.map(({ name }) => {
              const record = recordOf(name);
              return record && <SecurityKeyNameTag key={name} securityKey={record} securityKeyName={name} />;
            })}
          </HStack>
          <Input
            value={code}
            onChangeText={setCode}
            maxLength={CODE_LENGTH}
            keyboardType="number-pad"
            testID="SecurityKeyModal.code"
            rightElement={<InputElementPaste onPaste={setCode} />}
            useBottomSheetInput
          />
          <Button
            isDisabled={isBusy || !code}
            onPress={() => void onAccept({ challenge, authorization_data: code })}
            testID="SecurityKeyModal.accept"
          >
            {t('SecurityKeyScreen.accept')}
          </Button>
        </VStack>
      )}
      {passkeys.length > 0 && (
        <VStack space={1.5}>
          <Typography variant="body3">{t('SecurityKeyScreen.info')}</Typography>
          <HStack space={1}>
            {passkeys.map(({ name }) => (
              <SecurityKeyNameTag key={name} securityKey={recordOf(name)} securityKeyName={name} />
            ))}
          </HStack>
          <Button
            isDisabled={isBusy}
            onPress={() => void confirmWithPasskey()}
            testID="SecurityKeyModal.confirmWithPasskey"
          >
            {t('SecurityKeyScreen.confirmWithPasskey')}
          </Button>
        </VStack>
      )}
      <Button variant="secondary" isDisabled={isBusy} onPress={onCancel} testID="SecurityKeyModal.cancel">
        {t('SecurityKeyScreen.cancel')}
      </Button>
    </BottomSheet>
  );
}
