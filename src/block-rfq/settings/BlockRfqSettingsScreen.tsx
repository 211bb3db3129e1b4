/*
 * Loads the account's identities, reloads them on focus and from the header's refresh button, and
 * shows them above the alias block. That block does not depend on the load, so it is there while
 * loading and after a failure.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { useLoaded } from '../../live/useLoaded';
import { BlockRfqUserInfoTable } from './BlockRfqUserInfoTable';
import { ManageAliasBlock } from './ManageAliasBlock';

/** The identities under which makers know the user. */
export function BlockRfqSettingsScreen() {
  const {
    value: info,
    isLoading,
    reload,
  } = useLoaded((client) => client.getBlockRfqUserInfo(), [], {
    failure: 'The identities were not loaded',
    isPrivate: true,
  });
  // The callback has to stay the same between renders, or the focus effect would run again after
  // each one. `void` drops the promise, as an effect may return only a cleanup function.
  useFocusEffect(useCallback(() => void reload(), [reload]));
  useRefreshButton(reload, isLoading);

  // One non-empty identity, of the parent or of a user, is enough for the table. Before the first
  // load both sides are false.
  const hasIdentity = !!info?.parent?.identity || !!info?.users.some(({ identity }) => identity);
  return (
    <Screen>
      <ScrollView>
        <Column space={3}>
          {info && hasIdentity && <BlockRfqUserInfoTable data={info} />}
          <ManageAliasBlock />
        </Column>
      </ScrollView>
    </Screen>
  );
}
