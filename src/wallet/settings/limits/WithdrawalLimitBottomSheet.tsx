import { useState } from 'react';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import { buildSettings } from '../../../config/buildSettings';
import { SettingBottomSheet } from '../../../design-system/sheet/SettingBottomSheet';
import { SettingButtons } from '../../../design-system/sheet/SettingButtons';
import { useIsEditing } from '../../../design-system/sheet/useIsEditing';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { useToast } from '../../../store/toasts/useToast';
import { readNumber } from '../../../trading/orders/numberText';
import { useAmountButton } from '../../useAmountButton';
import { useWalletRequest } from '../../useWalletRequest';
import { WithdrawalLimitInput } from './WithdrawalLimitInput';

type WithdrawalLimitBottomSheetProps = {
  currency: string;
  isOpen: boolean;
  /** Called with the new limit, or without one if it hasn't changed. */
  onDismiss: (limit?: number) => void;
  /** The current limit */
  withdrawalLimit: string;
  /** Reloads the current limit */
  reload: () => Promise<unknown>;
};

/** px */
const MIN_HEIGHT = 380;

/** Lowers the daily withdrawal limit of a currency. Only the exchange's support can raise it again. */
export function WithdrawalLimitBottomSheet({ isOpen, onDismiss, ...limit }: WithdrawalLimitBottomSheetProps) {
  const { currency, withdrawalLimit } = limit;
  const { isSending } = useWalletRequest('setWithdrawalLimit');
  const [isEditing, setIsEditing] = useIsEditing();
  const close = (limit?: number) => {
    setIsEditing(false);
    onDismiss(limit);
  };
  return (
    <SettingBottomSheet
      isOpen={isOpen}
      onDismiss={() => close()}
      isBusy={isSending}
      title={t('WithdrawalLimitBottomSheet.title', { currency })}
      height={isEditing ? 0.77 : 0.46}
      minHeight={MIN_HEIGHT}
    >
      <NestedTextContainer>
        <Typography>{`${t('WithdrawalLimitBottomSheet.descriptionPart1')} `}</Typography>
        <Typography variant="body1Bold">{buildSettings.supportEmail}</Typography>
        <Typography>{`. ${t('WithdrawalLimitBottomSheet.descriptionPart2')}`}</Typography>
      </NestedTextContainer>
      <LimitForm
        // Restarts the form from the current limit
        key={`${currency} ${withdrawalLimit}`}
        {...limit}
        onClose={close}
        setIsEditing={setIsEditing}
      />
    </SettingBottomSheet>
  );
}

type LimitFormProps = Omit<WithdrawalLimitBottomSheetProps, 'isOpen' | 'onDismiss'> & {
  onClose: (limit?: number) => void;
  setIsEditing: (isEditing: boolean) => void;
};

function LimitForm({ currency, withdrawalLimit, reload, onClose, setIsEditing }: LimitFormProps) {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { send, isSending } = useWalletRequest('setWithdrawalLimit');
  const [inputValue, setInputValue] = useState(withdrawalLimit);
  const limit = readNumber(inputValue);

  const submit = async () => {
    const { status } = await send({
      request: client.setDailyWithdrawalLimit,
      params: { currency, limit },
      reload,
      explainRefusal: () => t('WithdrawalLimitBottomSheet.dailyWithdrawalChangeError'),
    });
    if (status !== 'done') return;
    onClose(limit);
    showToast({ variant: 'success', bottomText: t('WithdrawalLimitBottomSheet.dailyWithdrawalChanged') });
  };
  const { onPress, ...button } = useAmountButton({
    amount: inputValue,
    setAmount: setInputValue,
    send: () => void submit(),
  });

  return (
    <>
      <WithdrawalLimitInput {...{ currency, inputValue, setInputValue, setIsEditing, withdrawalLimit }} />
      <SettingButtons
        {...button}
        submitText={t('WithdrawalLimitBottomSheet.confirm')}
        // An empty field doesn't mean a limit of 0
        isDisabled={inputValue === withdrawalLimit || Number.isNaN(limit) || isSending}
        onSubmit={onPress}
        cancelText={t('WithdrawalLimitBottomSheet.cancel')}
        onCancel={() => onClose()}
      />
    </>
  );
}
