/*
 * Logs out through the API client when pressed, and stays disabled while the call is running, so
 * that a second press can't start another logout; the client comes from context.
 */
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button } from '../../design-system/buttons/Button';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { t } from '../../i18n/translate';
import { logOut } from '../../session/sign-out/logOut';

export function LogOutButton() {
  const client = useZolvantClient();
  const [press, isLoggingOut] = useSafeAsyncCallback(() => logOut(client));
  return (
    <Button variant="secondary" isDisabled={isLoggingOut} onPress={() => void press()} testID="log-out">
      {t('accountScreen.logOut')}
    </Button>
  );
}
