import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { buildSettings } from '../../../config/buildSettings';
import { NoMatchingResult } from '../../../design-system/lists/NoMatchingResult';
import { MenuItem, type MenuItemProps } from '../../../design-system/menu/MenuItem';
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { SettingBottomSheet } from '../../../design-system/sheet/SettingBottomSheet';
import { SettingButtons } from '../../../design-system/sheet/SettingButtons';
import { useIsEditing } from '../../../design-system/sheet/useIsEditing';
import { Alert } from '../../../design-system/status/Alert';
import { Link } from '../../../design-system/text/Link';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { openLink } from '../../../platform/links/links';
import { useAppSelector } from '../../../store/hooks';
import { userWalletRightsSelector } from '../../../store/selectors/userSelectors';
import { getInfoMessage } from './getInfoMessage';
import { useSecondaryEmail } from './useSecondaryEmail';

const EMAIL = /\S+@\S+\.\S+/;
/** px */
const MIN_HEIGHT = 280;
const MIN_HEIGHT_PENDING = 440;

/** Sets or removes the second e-mail address that has to confirm withdrawals. */
export function SecondaryEmailConfirmation({ style }: Pick<MenuItemProps, 'style'>) {
  const canWrite = useAppSelector(userWalletRightsSelector).write;
  const [isOpen, setIsOpen] = useState(false);
  const [isFocused, setIsFocused] = useIsEditing(MIN_HEIGHT_PENDING);
  const [typed, setTyped] = useState('');
  const { address, addressStatus, pending, change, isSending } = useSecondaryEmail(isOpen);
  const { supportEmail } = buildSettings;
  const isPendingShown = pending !== null && !isFocused;

  const close = () => {
    setIsOpen(false);
    setIsFocused(false);
  };
  const submit = async () => {
    if (!(await change(address ? null : typed.trim())) || address) return;
    setTyped('');
    setIsFocused(false);
    Keyboard.dismiss();
  };

  return (
    <>
      <MenuItem
        title={t('SecondaryEmailConfirmation.title')}
        onPress={() => setIsOpen(true)}
        style={style}
        testID="secondary-email"
      />
      <SettingBottomSheet
        isOpen={isOpen}
        onDismiss={close}
        title={t('SecondaryEmailConfirmation.title')}
        aria-label={pending ? t('SecondaryEmailConfirmation.completeSetup') : undefined}
        height={isFocused ? 0.72 : pending ? 0.52 : 0.36}
        minHeight={isPendingShown ? MIN_HEIGHT_PENDING : MIN_HEIGHT}
      >
        {canWrite ? (
          <>
            {isPendingShown ? (
              <Alert
                variant="warning"
                iconName="warning"
                title={t('SecondaryEmailConfirmation.completeSetup')}
                description={getInfoMessage(pending)}
              />
            ) : address === undefined ? (
              <NoMatchingResult status={addressStatus} imageStyle={styles.picture} style={styles.missing} />
            ) : (
              <Typography>
                {t(address ? 'SecondaryEmailConfirmation.removeExplained' : 'SecondaryEmailConfirmation.fillEmail')}
              </Typography>
            )}
            {address !== undefined && (
              <BottomSheetInputBase
                value={address || typed}
                onChangeText={setTyped}
                onFocus={() => setIsFocused(true)}
                onBlur={() => setIsFocused(false)}
                isDisabled={Boolean(address)}
                noDisableStyle
                placeholder={t('SecondaryEmailConfirmation.secondaryEmail')}
                accessibilityLabel={t('SecondaryEmailConfirmation.secondaryEmail')}
                keyboardType="email-address"
                autoCapitalize="none"
                autoCorrect={false}
                testID="secondary-email.address"
              />
            )}
            {isPendingShown && (
              <NestedTextContainer>
                <Typography variant="body3">{`${t('SecondaryEmailConfirmation.noAccess')} `}</Typography>
                <Link variant="body3" onPress={() => void openLink(`mailto:${supportEmail}`)}>
                  {supportEmail}
                </Link>
              </NestedTextContainer>
            )}
            <SettingButtons
              submitText={t(address ? 'SecondaryEmailConfirmation.remove' : 'SecondaryEmailConfirmation.confirm')}
              variant={address ? 'error' : 'primary'}
              isDisabled={address === undefined || (!address && !EMAIL.test(typed)) || isSending}
              onSubmit={() => void submit()}
              cancelText={t('SecondaryEmailConfirmation.cancel')}
              onCancel={close}
            />
          </>
        ) : (
          <Typography>{t('SecondaryEmailConfirmation.notEnoughPermissions')}</Typography>
        )}
      </SettingBottomSheet>
    </>
  );
}

// Small, so that the buttons of the sheet stay in view
const styles = StyleSheet.create({ missing: { height: 80 }, picture: { width: 40, height: 40, marginBottom: 8 } });
