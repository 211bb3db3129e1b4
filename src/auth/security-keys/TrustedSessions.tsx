/*
 * Lists the devices that are trusted and lets the user remove each of them. A removal doesn't edit
 * the list locally: it goes through `act`, and the refetched data then makes the card vanish. As
 * with the security keys, an empty list that has loaded hides the whole section, heading included.
 */
import { StyleSheet } from 'react-native';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useActions } from '../../session/actions/ActionsContext';
import { SessionCard } from './SessionCard';
import { useTrustedSessions } from './useTrustedSessions';

export function TrustedSessions() {
  const client = useZolvantClient();
  const { act } = useActions();
  const { trustedSessions, status, fetchTrustedSessions } = useTrustedSessions();
  // The sessions are keyed by device id. For example, `{ a1: { os: 'ios' } }` becomes `[{ os:
  // 'ios', id: 'a1' }]`. As `id` comes after the spread, the key wins over a field of that name.
  const devices = Object.entries(trustedSessions).map(([id, session]) => ({ ...session, id }));
  if (devices.length === 0 && status === 'loaded') return null;

  const removeSession = async (device: string) => {
    // This `status` is the outcome of the action and hides the load status of the same name
    // outside.
    const { status } = await act({
      key: `forgetDevice/${device}`,
      request: client.forgetSecureDevices,
      params: { device },
      reload: fetchTrustedSessions,
    });
    if (status === 'done') await fetchTrustedSessions();
  };

  return (
    <VStack space={1.5}>
      <Typography variant="h6">{t('TrustedSessions.title')}</Typography>
      {devices.length === 0 && <NoMatchingResult status={status} style={styles.missing} />}
      {devices.map((device) => (
        <SessionCard key={device.id} device={device} removeSession={removeSession} />
      ))}
    </VStack>
  );
}

const styles = StyleSheet.create({ missing: { height: 160 } });
