import { t } from '../../i18n/translate';

/** The name of what a security key protects. Undefined for assignments that the app doesn't know. */
export function getAssignmentName(assignment: string): string | undefined {
  switch (assignment) {
    case 'account':
      return t('SecurityKeyListItem.account');
    case 'wallet':
      return t('SecurityKeyListItem.wallet');
    case 'login':
      return t('SecurityKeyListItem.login');
    case 'admin':
      return t('SecurityKeyListItem.admin');
  }
}
