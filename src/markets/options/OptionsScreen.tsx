/*
 * Switches between the option chain and the combos below a shared top bar. Only the selected page
 * is mounted, so leaving the chain discards its local state, and coming back starts again with
 * BTC. The combos tab depends on a feature toggle.
 */
import { useState } from 'react';
import { CombosListScreen } from '../../combos/CombosListScreen';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { TestnetBadge } from '../../design-system/header/TestnetBadge';
import { Staggered } from '../../design-system/layout/Staggered';
import { Icon } from '../../design-system/press/Icon';
import { Screen } from '../../design-system/screen/Screen';
import { TopBar, type TopBarTab } from '../../design-system/tabs/TopBar';
import { t } from '../../i18n/translate';
import { OptionListScreen } from './OptionListScreen';

/**
 * These values are both the keys of the tabs and the conditions for the pages below, so a new page
 * needs an entry in each place.
 */
type Page = 'optionsList' | 'combos';

/** The first screen of the options tab. */
export function OptionsScreen() {
  const [page, setPage] = useState<Page>('optionsList');
  const { isComboBooksEnabled } = useConfig().featureToggles;
  const { isTestnet } = useEnvironment();

  const tabs: TopBarTab<Page>[] = [{ key: 'optionsList', name: t('OptionsHeader.options') }];
  // Added after the options tab, so that one stays first. Without the toggle the bar has a single
  // tab and nothing there can select the combos.
  if (isComboBooksEnabled) tabs.push({ key: 'combos', name: t('OptionsHeader.combos'), badge: t('OptionsHeader.new') });

  // The testnet badge is passed in as the right component, and the bar's own testnet option is
  // turned off.
  return (
    <Screen
      startsBelowHeader
      header={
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
      }
    >
      {page === 'optionsList' && (
        <Staggered>
          <OptionListScreen />
        </Staggered>
      )}
      {page === 'combos' && (
        <Staggered>
          <CombosListScreen />
        </Staggered>
      )}
    </Screen>
  );
}
