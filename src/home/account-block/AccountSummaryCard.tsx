/*
 * Shows one currency's coin, price, equity and margin bars on a pressable card, or nothing if its
 * balance is zero. The work is split over three components so that each subscribes to little: the
 * outer one checks the balance, Card holds the frame and the open flag, and Figures reads the
 * changing numbers. The drawer is rendered in Figures, where its data is, while its open flag
 * lives in Card, so onClose carries the dismissal back up.
 */
import { memo, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import blurredEquity from '../../assets/blur-equity-value.png';
import { HStack } from '../../design-system/layout/HStack';
import { PictureBackground } from '../../design-system/layout/PictureBackground';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import { formatNumberForCurrency } from '../../model/numbers/formatNumber';
import { useAppSelector } from '../../store/hooks';
import { portfolioSelector } from '../../store/selectors/orderSelectors';
import { useEquityDataFormatted } from '../../trading/filters/useEquityDataFormatted';
import { useIsCrossCollateral } from '../useIsCrossCollateral';
import { AccountEquityBottomDrawer } from './AccountEquityBottomDrawer';
import { getBackground } from './getBackground';
import { isZeroBalance } from './isZeroBalance';
import { MarginBar } from './MarginBar';
import { summaryCardStyle } from './summaryCardStyle';

interface AccountSummaryCardProps {
  currency: string;
  isSensitiveInfoHidden: boolean;
}

/**
 * The update interval that Figures hands to the equity hook.
 */
const PRICE_INTERVAL_MS = 1000;

/** The user's equity in one currency. A press opens all figures. */
export const AccountSummaryCard = memo(function AccountSummaryCard(props: AccountSummaryCardProps) {
  // The selector returns a boolean, so a portfolio update re-renders this component only when the
  // card has to appear or vanish.
  const isEmpty = useAppSelector((state) => isZeroBalance(portfolioSelector(state), props.currency));
  // The check sits in a wrapper so that the hooks of Card and Figures don't run for an empty
  // currency. When the balance drops to zero, Card unmounts and its open flag is lost, so the
  // drawer doesn't come back by itself when funds return.
  return isEmpty ? null : <Card {...props} />;
});

function Card({ currency, isSensitiveInfoHidden }: AccountSummaryCardProps) {
  // With cross collateral the margin bars are left out here, because CrossCollateralSummaryCard
  // shows them for the whole account.
  const isCrossCollateral = useIsCrossCollateral();
  // Set by a press on the card and reset by the drawer's onClose.
  const [isOpen, setIsOpen] = useState(false);

  return (
    <Pressable
      role="button"
      onPress={() => setIsOpen(true)}
      style={summaryCardStyle}
      testID={`account-summary-${currency}`}
    >
      <PictureBackground source={getBackground(currency)} style={styles.content}>
        <Figures
          currency={currency}
          isSensitiveInfoHidden={isSensitiveInfoHidden}
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
        />
        {!isCrossCollateral && (
          <HStack justifyContent="space-between" space={2}>
            <MarginBar marginType="IM" currency={currency} />
            <MarginBar marginType="MM" currency={currency} />
          </HStack>
        )}
      </PictureBackground>
    </Pressable>
  );
}

type FiguresProps = AccountSummaryCardProps & { isOpen: boolean; onClose: () => void };

/** A component of its own, so that price updates don't re-render the rest of the card. */
function Figures({ currency, isSensitiveInfoHidden, isOpen, onClose }: FiguresProps) {
  // One call feeds both the card and the drawer, so the two show the same figures at the same
  // time.
  const equityData = useEquityDataFormatted(currency, PRICE_INTERVAL_MS);
  // The default replaces only undefined. It gives the price text and the drawer a number before
  // the index price is known, whereas equity and equityUsd are passed on as they come.
  const { equity, equityUsd, decimals, indexPrice = 0 } = equityData;

  return (
    <HStack justifyContent="space-between" space={1}>
      <HStack space={1} style={styles.coin}>
        <Icon name={currency.toLowerCase()} size={32} />
        <VStack style={styles.coin}>
          <Typography variant="body1SemiBold" numberOfLines={1}>
            {fullCoinNames[currency]}
          </Typography>
          <Typography variant="body4" color={theme.color.lightGray[80]}>
            ${formatNumberForCurrency(indexPrice)}
          </Typography>
        </VStack>
      </HStack>
      {isSensitiveInfoHidden ? (
        <Image source={blurredEquity} style={styles.blurred} />
      ) : (
        <VStack alignItems="flex-end">
          <Numbergraphy variant="h6" value={equity} decimals={decimals} suffix={` ${currency}`} />
          <Numbergraphy variant="body4" color={theme.color.lightGray[80]} value={equityUsd} decimals={2} prefix="≈ $" />
        </VStack>
      )}
      <AccountEquityBottomDrawer
        isOpen={isOpen}
        onClose={onClose}
        currency={currency}
        equityData={equityData}
        indexPrice={indexPrice}
      />
    </HStack>
  );
}

/**
 * The coin style is used on both the outer row and the inner stack, so that a long coin name can
 * shrink to its single line instead of pushing the figures away. The blurred image takes up 46 - 4
 * - 4 = 38 px of layout height.
 */
const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  coin: { flexShrink: 1 },
  // Higher than the figures that it replaces
  blurred: { width: 100, height: 46, marginVertical: -4 },
});
