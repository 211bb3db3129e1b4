/*
 * Lists the user's currencies as cards sorted by dollar equity, under a header whose button
 * reverses the order. Until the portfolio has arrived, a skeleton with one placeholder per
 * currency takes its place, and Cards mounts only afterwards. Each card hides itself if its
 * balance is zero, so Cards passes on empty currencies too and only checks whether all of them are
 * empty, in which case the header goes as well.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Skeleton } from '../../design-system/status/Skeleton';
import {
  SKELETON_ACCOUNT_SUMMARY_HEADER_LAYOUT,
  SKELETON_ACCOUNT_SUMMARY_ITEM_LAYOUT,
} from '../../design-system/status/skeletonLayouts';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { compareNumber } from '../../model/numbers/compareNumber';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { portfolioSelector } from '../../store/selectors/orderSelectors';
import { useIsCrossCollateral } from '../useIsCrossCollateral';
import { AccountSummaryCard } from './AccountSummaryCard';
import { CrossCollateralSummaryCard } from './CrossCollateralSummaryCard';
import { isZeroBalance } from './isZeroBalance';
import { useMultiCurrencyEquityDataFormatted } from './useMultiCurrencyEquityDataFormatted';

/**
 * These currencies get no card and are also left out of the emptiness check, so funds in them
 * alone don't bring up the list.
 */
const WITHOUT_CARD = ['ETHW', 'EURR'];
const PRICE_INTERVAL_MS = 1000;

/** A card for each currency that the user has funds in, the most valuable first. */
export const AccountSummaryCardList = memo(function AccountSummaryCardList({
  isSensitiveInfoHidden,
}: {
  isSensitiveInfoHidden: boolean;
}) {
  // Selects a boolean instead of the portfolio, so later balance updates don't change the result.
  const hasPortfolio = useAppSelector((state) => portfolioSelector(state) !== null);
  const currencies = useAppSelector((state) => Object.keys(currenciesSelector(state)));
  if (hasPortfolio) return <Cards currencies={currencies} isSensitiveInfoHidden={isSensitiveInfoHidden} />;

  return (
    <Skeleton
      layout={[
        SKELETON_ACCOUNT_SUMMARY_HEADER_LAYOUT,
        ...currencies.map(() => ({ ...SKELETON_ACCOUNT_SUMMARY_ITEM_LAYOUT, marginTop: 8 })),
      ]}
      containerStyle={styles.skeleton}
    />
  );
});

interface CardsProps {
  currencies: string[];
  isSensitiveInfoHidden: boolean;
}

function Cards({ currencies, isSensitiveInfoHidden }: CardsProps) {
  // Local state, so the list starts with the most valuable currency again after each mount.
  const [order, setOrder] = useState<'asc' | 'desc'>('desc');
  const isCrossCollateral = useIsCrossCollateral();
  // filter returns a new array, so sorting it in place leaves the prop untouched. The alphabetical
  // order gives the equity hook the same sequence whatever the order of the store's keys.
  const withCard = currencies.filter((currency) => !WITHOUT_CARD.includes(currency)).sort();
  const figures = useMultiCurrencyEquityDataFormatted(withCard, PRICE_INTERVAL_MS);
  // every is true for an empty array, so having no currencies counts as empty, too.
  const isEmpty = useAppSelector((state) =>
    withCard.every((currency) => isZeroBalance(portfolioSelector(state), currency)),
  );
  // Has to come after the hooks above, which must run in the same order on each render. It also
  // suppresses the cross collateral card.
  if (isEmpty) return null;

  // A currency whose figures aren't there yet counts as 0 instead of making the comparison fail.
  const equityUsdOf = (currency: string) => figures[currency]?.equityUsd ?? 0;
  // Sorts a copy, because withCard was handed to the hook above. The sort is stable, so currencies
  // that compare as equal stay alphabetical. The cards are keyed by currency and therefore keep
  // their state, such as an open drawer, when they change places.
  const sorted = [...withCard].sort((a, b) => compareNumber(equityUsdOf(a), equityUsdOf(b), order));

  return (
    <VStack space={1} style={styles.list}>
      <HStack justifyContent="space-between" style={styles.header}>
        <Typography variant="h6">{t('AccountSummaryCardList.accountSummary')}</Typography>
        {!isSensitiveInfoHidden && (
          <Pressable
            role="button"
            touchHeight={48}
            onPress={() => setOrder(order === 'desc' ? 'asc' : 'desc')}
            testID="AccountSummaryCardList.sort"
          >
            <HStack space={0.5}>
              <Icon name="sortingArrows" size={16} />
              <Typography variant="body3">{t('AccountSummaryCardList.balance')}</Typography>
            </HStack>
          </Pressable>
        )}
      </HStack>
      {isCrossCollateral && <CrossCollateralSummaryCard isSensitiveInfoHidden={isSensitiveInfoHidden} />}
      {sorted.map((currency) => (
        <AccountSummaryCard key={currency} currency={currency} isSensitiveInfoHidden={isSensitiveInfoHidden} />
      ))}
    </VStack>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 24 },
  header: { minHeight: 24 },
  skeleton: { flex: 0, alignItems: 'center', paddingTop: 24 },
});
