import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { IconButton } from '../../design-system/press/IconButton';
import { Screen } from '../../design-system/screen/Screen';
import { t } from '../../i18n/translate';
import { useLoaded } from '../../live/useLoaded';
import { useAppNavigation } from '../../navigation/routes';
import { BlockRfqUserInfoTable } from './BlockRfqUserInfoTable';
import { ManageAliasBlock } from './ManageAliasBlock';

/** How the exchange names the user to makers. */
export function BlockRfqSettingsScreen() {
  const navigation = useAppNavigation();
  const {
    value: info,
    isLoading,
    reload,
  } = useLoaded((client) => client.getBlockRfqUserInfo(), [], {
    failure: 'The identities were not loaded',
    isPrivate: true,
  });
  useFocusEffect(useCallback(() => void reload(), [reload]));
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="refresh"
          size={22}
          aria-label={t('BlockRFQHeader.refresh')}
          disabled={isLoading}
          onPress={() => void reload()}
        />
      ),
    });
  }, [navigation, isLoading, reload]);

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
