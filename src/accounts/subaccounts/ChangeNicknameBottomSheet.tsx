import { useState } from 'react';
import { buildSettings } from '../../config/buildSettings';
import { BottomSheetInputBase } from '../../design-system/sheet/BottomSheetInputBase';
import { SettingBottomSheet } from '../../design-system/sheet/SettingBottomSheet';
import { SettingButtons } from '../../design-system/sheet/SettingButtons';
import { useIsEditing } from '../../design-system/sheet/useIsEditing';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import type { SwitchAccount } from '../useSwitchAccounts';
import { subaccountActions } from './subaccountActions';

type ChangeNicknameBottomSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /** Undefined while the sheet is closed */
  subaccountSummary: SwitchAccount | undefined;
  /** Resolves once the outcome is known */
  handleChangeNickname: (account: SwitchAccount, name: string) => Promise<void>;
};

/** px */
const MIN_HEIGHT = 340;

/** Renames an account. */
export function ChangeNicknameBottomSheet({
  isOpen,
  onClose,
  subaccountSummary,
  handleChangeNickname,
}: ChangeNicknameBottomSheetProps) {
  const isSending = useIsUnderWay(subaccountActions.rename);
  const [isEditing, setIsEditing] = useIsEditing();
  return (
    <SettingBottomSheet
      isOpen={isOpen}
      onDismiss={onClose}
      isBusy={isSending}
      title={t('ChangeNicknameBottomSheet.title')}
      withHeaderCloseButton
      height={isEditing ? 0.75 : 0.45}
      minHeight={MIN_HEIGHT}
    >
      {subaccountSummary && (
        <NicknameForm
          username={subaccountSummary.username}
          isSending={isSending}
          setIsEditing={setIsEditing}
          onCancel={onClose}
          onConfirm={async (name) => {
            await handleChangeNickname(subaccountSummary, name);
            onClose();
          }}
        />
      )}
    </SettingBottomSheet>
  );
}

type NicknameFormProps = {
  /** The current name */
  username: string;
  isSending: boolean;
  setIsEditing: (isEditing: boolean) => void;
  onCancel: () => void;
  onConfirm: (name: string) => Promise<void>;
};

function NicknameForm({ username, isSending, setIsEditing, onCancel, onConfirm }: NicknameFormProps) {
  const [name, setName] = useState(username);
  return (
    <>
      <BottomSheetInputBase
        label={t('ChangeNicknameBottomSheet.newNick')}
        value={name}
        onChangeText={setName}
        onFocus={() => setIsEditing(true)}
        onBlur={() => setIsEditing(false)}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        testID="nickname"
      />
      <Typography variant="body3">{t('ChangeNicknameBottomSheet.webVersion')}</Typography>
      <NestedTextContainer>
        <Typography variant="body3">{`${t('ChangeNicknameBottomSheet.contact')} `}</Typography>
        <Link variant="body3" onPress={() => void openLink(`mailto:${buildSettings.complianceEmail}`)}>
          {buildSettings.complianceEmail}
        </Link>
        <Typography variant="body3">{` ${t('ChangeNicknameBottomSheet.contactReason')}`}</Typography>
      </NestedTextContainer>
      <SettingButtons
        submitText={t('ChangeNicknameBottomSheet.confirm')}
        isDisabled={isSending}
        onSubmit={() => void onConfirm(name)}
        cancelText={t('ChangeNicknameBottomSheet.cancel')}
        onCancel={onCancel}
      />
    </>
  );
}
