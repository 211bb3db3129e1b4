/*
 * Tells the user how a mailed withdrawal ended, with one notice for confirmed and one for
 * cancelled. Both pass the caller's isOpen and onDismiss on to NoticeDrawer, add their own picture
 * and texts, and share Explanation as their content.
 */
import cancelledPicture from '../../assets/illustrations/cancelled.png';
import confirmedPicture from '../../assets/illustrations/confirmed.png';
import { HelpLink } from '../../design-system/text/HelpLink';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { NoticeDrawer } from './NoticeDrawer';

type DrawerProps = { isOpen?: boolean; onDismiss: () => void };

/**
 * The button has no onPress, so NoticeDrawer makes it close the sheet, after which onDismiss tells
 * the owner.
 */
export const WithdrawalConfirmedDrawer = (props: DrawerProps) => (
  <NoticeDrawer
    {...props}
    picture={confirmedPicture}
    title={t('WithdrawalConfirmedDrawer.title')}
    button={{ text: t('WithdrawalConfirmedDrawer.done') }}
    testID="withdrawal-confirmed"
  >
    <Explanation
      text={t('WithdrawalConfirmedDrawer.description')}
      support={t('WithdrawalConfirmedDrawer.supportTeam')}
    />
  </NoticeDrawer>
);

export const WithdrawalCancelledDrawer = (props: DrawerProps) => (
  <NoticeDrawer
    {...props}
    picture={cancelledPicture}
    title={t('WithdrawalCancelledDrawer.title')}
    button={{ text: t('WithdrawalCancelledDrawer.close'), variant: 'secondary' }}
    testID="withdrawal-cancelled"
  >
    <Explanation
      text={t('WithdrawalCancelledDrawer.description')}
      support={t('WithdrawalCancelledDrawer.supportTeam')}
    />
  </NoticeDrawer>
);

/**
 * The sentence is joined from three parts so that only the support text is a link. The space
 * before it and the translated end of the sentence stay plain text.
 */
const Explanation = ({ text, support }: { text: string; support: string }) => (
  <NestedTextContainer style={{ textAlign: 'center' }}>
    <Typography>{`${text} `}</Typography>
    <HelpLink variant="body1">{support}</HelpLink>
    <Typography>{t('sentence.end')}</Typography>
  </NestedTextContainer>
);
