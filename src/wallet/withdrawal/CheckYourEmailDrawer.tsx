/*
 * Puts the request to confirm a withdrawal by e-mail into a NoticeDrawer, with the user's address
 * from the store below the text. The main button offers the mail app, and closing is left to the
 * owner through onDismiss.
 */
import messagePicture from '../../assets/illustrations/message.png';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { openMailApp } from '../../platform/links/openMailApp';
import { useAppSelector } from '../../store/hooks';
import { emailSelector } from '../../store/selectors/userSelectors';
import { NoticeDrawer } from './NoticeDrawer';

/** Covers the screen while a withdrawal waits to be confirmed by e-mail. */
export function CheckYourEmailDrawer({ onDismiss }: { onDismiss: () => void }) {
  const email = useAppSelector(emailSelector);
  // Given to the notice as its onPress, this takes the place of closing, so the drawer is still
  // there when the user comes back from the mail app.
  const openInbox = () =>
    openMailApp({
      title: t('CheckYourEmailDrawer.openEmail'),
      message: t('CheckYourEmailDrawer.message'),
      cancelLabel: t('WithdrawalConfirmationDrawer.cancel'),
    });
  return (
    <NoticeDrawer
      onDismiss={onDismiss}
      picture={messagePicture}
      title={t('CheckYourEmailDrawer.title')}
      button={{ text: t('CheckYourEmailDrawer.openEmail'), onPress: () => void openInbox() }}
      testID="check-your-email"
    >
      <Typography style={{ textAlign: 'center' }}>{t('CheckYourEmailDrawer.description')}</Typography>
      <Typography variant="body1Bold">{email}</Typography>
    </NoticeDrawer>
  );
}
