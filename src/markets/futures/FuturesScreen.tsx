/*
 * Puts spot instruments, futures and futures spreads on three pages of one screen, with a header
 * tab for each. The lists take no props from here, so nothing is shared between the pages at this
 * level. The only control handled here is the search button, which navigates to the instrument
 * search.
 */
import { Icon } from '../../design-system/press/Icon';
import { IconButton } from '../../design-system/press/IconButton';
import { Screen } from '../../design-system/screen/Screen';
import { TabsWithPager } from '../../design-system/tabs/TabsWithPager';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { SpotList } from '../spot/SpotList';
import { FuturesList } from './FuturesList';
import { FuturesSpreadsList } from './spreads/FuturesSpreadsList';

/**
 * Index into the tabs array below, counted from 0, so 1 opens the futures page first. The children
 * of the pager stand in the same order as the tabs; moving one means moving the other and checking
 * this index.
 */
const FUTURES_PAGE = 1;

export function FuturesScreen() {
  const navigation = useAppNavigation();
  return (
    <Screen>
      <TabsWithPager
        tabs={[
          { key: 'spot', title: t('FuturesScreen.Spot') },
          { key: 'futures', title: t('FuturesScreen.Futures') },
          { key: 'futureSpreads', title: t('FuturesScreen.Spreads') },
        ]}
        initialIndex={FUTURES_PAGE}
        variant="header"
        withBorderBottom={false}
        typographyProps={{ variant: 'body3Bold' }}
        leftComponent={<Icon name="deltaOne" size={22} />}
        rightComponent={
          <IconButton
            icon="search"
            size={14}
            biggerHitbox
            touchHeight={HEADER_HEIGHT}
            aria-label={t('SearchInstruments.Placeholder')}
            onPress={() => navigation.navigate(Screens.SearchInstruments)}
          />
        }
      >
        <SpotList />
        <FuturesList />
        <FuturesSpreadsList />
      </TabsWithPager>
    </Screen>
  );
}
