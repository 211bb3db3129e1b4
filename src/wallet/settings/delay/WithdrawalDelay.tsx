import { useState } from 'react';
import { Keyboard } from 'react-native';
import { isZolvantError } from '../../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import { MenuItem } from '../../../design-system/menu/MenuItem';
import { SettingBottomSheet } from '../../../design-system/sheet/SettingBottomSheet';
import { SettingButtons } from '../../../design-system/sheet/SettingButtons';
import { useIsEditing } from '../../../design-system/sheet/useIsEditing';
import { t } from '../../../i18n/translate';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { useLoaded } from '../../../live/useLoaded';
import { useToast } from '../../../store/toasts/useToast';
import { writeNumber } from '../../../trading/orders/numberText';
import { useWalletRequest } from '../../useWalletRequest';
import { useWalletWriteAccess } from '../../useWalletWriteAccess';
import { FreezePeriodInput } from './FreezePeriodInput';
import { WithdrawalDelayInfoItems } from './WithdrawalDelayInfoItems';

const INVALID_PARAMS = -32602;
/** px */
const MIN_HEIGHT = 620;

/** The setting for how long new addresses are blocked for withdrawals. */
export function WithdrawalDelay() {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const canWrite = useWalletWriteAccess();
  const { send, isSending } = useWalletRequest('setWithdrawalDelay');
  const [isOpen, setIsOpen] = useState(false);
  const [isEditing, setIsEditing] = useIsEditing(MIN_HEIGHT);
  /** Undefined until the user types something. */
  const [typed, setTyped] = useState<string>();
  const { value, reload, change } = useLoaded((client) => client.getWithdrawalDelay(), [], {
    failure: 'The withdrawal delay was not loaded',
    isPrivate: true,
  });
  const present = writeNumber(value?.value);
  const inputValue = typed ?? present;

  useIsomorphicEffect(() => {
    setTyped(undefined);
    setIsEditing(false);
    void reload();
  }, [reload, setIsEditing]);

  const open = () => {
    if (!value) void reload();
    if (canWrite) setIsOpen(true);
  };
  const submit = async () => {
    const delay = Number(inputValue);
    const outcome = await send({
      request: client.setWithdrawalDelay,
      params: { delay },
      reload,
      explainRefusal: (error) =>
        isZolvantError(error) && error.code === INVALID_PARAMS
          ? t('WithdrawalDelay.withdrawalDelayRangeErrorMessage')
          : undefined,
    });
    if (outcome.status !== 'done') return;
    const { answer } = outcome;
    change(() => (answer === 'ok' ? { value: delay } : answer));
    setTyped(undefined);
    Keyboard.dismiss();
    const bottomText =
      answer === 'ok'
        ? t('WithdrawalDelay.withdrawalDelaySettingChanged')
        : t('WithdrawalDelay.withdrawalsDelaySettingWillChange', {
            beforeValue: writeNumber(answer.value),
            afterValue: writeNumber(answer.to),
            daysValue: answer.after ? new Date(answer.after).toUTCString() : '',
          });
    showToast({ variant: 'success', bottomText });
  };

  return (
    <>
      <MenuItem
        title={t('WithdrawalDelay.freezeNewWithdrawalAddresses')}
        value={t('WithdrawalDelay.withdrawalDays', { withdrawalDelay: present || '-' })}
        onPress={open}
        testID="withdrawal-delay"
      />
      <SettingBottomSheet
        isOpen={isOpen}
        onDismiss={() => {
          setIsEditing(false);
          setIsOpen(false);
        }}
        title={t('WithdrawalDelay.freezeNewWithdrawalAddresses')}
        height={0.78}
        minHeight={MIN_HEIGHT}
      >
        {!isEditing && <WithdrawalDelayInfoItems />}
        <FreezePeriodInput inputValue={inputValue} setInputValue={setTyped} setIsEditing={setIsEditing} />
        <SettingButtons
          submitText={t('WithdrawalDelay.changeFreezePeriod')}
          isDisabled={inputValue === present || isSending}
          onSubmit={() => void submit()}
          cancelText={t('WithdrawalDelay.cancel')}
          onCancel={() => setIsOpen(false)}
          isStacked
        />
      </SettingBottomSheet>
    </>
  );
}
