import { t } from '../../i18n/translate';
import { AuthMethodMenuItems } from './AuthMethodMenuItems';
import { OAuthMenuItems } from './OAuthMenuItems';
import { SettingsBlock } from './SettingsBlock';

/** The security settings of the app and the account. */
export const AccountBlock = () => (
  <SettingsBlock title={t('settings.account.appSecurity')} note={t('settings.appSecurity.description')}>
    <AuthMethodMenuItems />
    <OAuthMenuItems />
  </SettingsBlock>
);
