import { useState } from 'react';
import { useWaitingLinks } from '../../platform/links/incomingLinks';
import { useLazyComponent } from '../useLazyComponent';

const loadDrawer = async () =>
  (await import('../../wallet/withdrawal/mail/WithdrawConfirmationDrawer')).WithdrawConfirmationDrawer;

/** Follows the links in mails about withdrawals. The code is only loaded when there is one. */
export function MailedWithdrawals() {
  const isWanted = useWaitingLinks().some(({ action }) => action.startsWith('withdraw'));
  const [isLoaded, setIsLoaded] = useState(isWanted);
  if (isWanted && !isLoaded) setIsLoaded(true);
  return isLoaded && <Drawer />;
}

function Drawer() {
  const WithdrawConfirmationDrawer = useLazyComponent(loadDrawer);
  return WithdrawConfirmationDrawer && <WithdrawConfirmationDrawer />;
}
