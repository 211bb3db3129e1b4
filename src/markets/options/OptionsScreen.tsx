import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { TestnetBadge } from '../../design-system/header/TestnetBadge';
import { Icon } from '../../design-system/press/Icon';
import { TopBar, type TopBarTab } from '../../design-system/tabs/TopBar';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { OptionListScreen } from './OptionListScreen';

type Page = 'optionsList' | 'combos';

/** The first screen of the options tab. */
export function OptionsScreen() {
  const [page, setPage] = useState<Page>('optionsList');
  const { isComboBooksEnabled } = useConfig().featureToggles;
  const { isTestnet } = useEnvironment();
  const { top } = useSafeAreaInsets();

  const tabs: TopBarTab<Page>[] = [{ key: 'optionsList', name: t('OptionsHeader.options') }];
  if (isComboBooksEnabled) tabs.push({ key: 'combos', name: t('OptionsHeader.combos'), badge: t('OptionsHeader.new') });

  return (
    <View style={styles.screen}>
      <View style={{ height: top + HEADER_HEIGHT }} />
      {page === 'optionsList' && <OptionListScreen />}
      <TopBar
        tabs={tabs}
        selected={page}
        onChange={setPage}
        badgeProps={{ variant: 'transparent' }}
        leftComponent={<Icon name="optionsNavigation" />}
        rightComponent={isTestnet && <TestnetBadge withoutGlassContainer />}
        withoutBackButton
        withTestnet={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
