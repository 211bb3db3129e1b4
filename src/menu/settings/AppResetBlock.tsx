/*
 * Offers three resets in one menu group, and a drawer asks for confirmation before the matching
 * function runs. Their reach grows from the stored tour progress to the logins and then to the
 * stored data of the app. The two wider resets need the client to end logins, and both finish by
 * reloading the app: the middle one here, the last one inside clearAppData.
 */
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ONBOARDING_COMPLETION_STATE } from '../../api-client/storage/storageKeys';
import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { t } from '../../i18n/translate';
import { reloadApp } from '../../platform/reload/reloadApp';
import { endAllLogins } from '../../session/sign-out/endAllLogins';
import { clearAppData } from './clearAppData';
import { ResetMenuItem } from './ResetMenuItem';

/** Resets the guided tours, all logins, or the whole app. */
export function AppResetBlock() {
  const client = useZolvantClient();
  return (
    <MenuGroup title={t('AppResetBlock.appReset')}>
      <ResetMenuItem
        title={t('AppResetBlock.resetTutorialTitle')}
        description={t('AppResetBlock.resetTutorialDescription')}
        drawer="ResetTutorialDrawer"
        // Only stored: the running app keeps its completed tours until it restarts
        reset={async () => void MMKVStorage.setItem(ONBOARDING_COMPLETION_STATE, '{}')}
      />
      <ResetMenuItem
        title={t('AppResetBlock.clearSessionsTitle')}
        description={t('AppResetBlock.clearSessionsDescription')}
        drawer="ClearSessionsDrawer"
        reset={async () => {
          // Awaited first, because a reload begun in parallel could cut the logout short. If it
          // rejects, the app isn't reloaded.
          await endAllLogins(client);
          await reloadApp();
        }}
      />
      <ResetMenuItem
        title={t('AppResetBlock.title')}
        description={t('AppResetBlock.description')}
        drawer="AppResetDrawer"
        reset={() => clearAppData(client)}
      />
    </MenuGroup>
  );
}
