/*
 * Shows the total dollar value of an account with cross collateral, with its two margin bars, and
 * opens a drawer with all totals on a press. The value comes from a live hook, while the drawer
 * reads the store on its own, so the two share only the open flag. Nothing is rendered as long as
 * the value is missing or 0.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import blurredEquity from '../../assets/blur-equity-value.png';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useTotalAccountValue } from '../../live/useTotalAccountValue';
import { CrossCollateralEquityBottomDrawer } from './CrossCollateralEquityBottomDrawer';
import { MarginBar } from './MarginBar';
import { summaryCardStyle } from './summaryCardStyle';

/**
 * From this value on, the figure uses the h6 variant to make room for its digits: 99,999,999 is
 * still h5, 100,000,000 is h6.
 */
const LONG_VALUE = 100_000_000;

/** The total value of an account with cross collateral. A press opens all figures. */
export function CrossCollateralSummaryCard({ isSensitiveInfoHidden }: { isSensitiveInfoHidden: boolean }) {
  const value = useTotalAccountValue();
  const [isOpen, setIsOpen] = useState(false);
  // Comes after both hooks, which must run on each render. It removes the drawer together with the
  // card, but the open flag survives, because this component itself stays mounted.
  if (!value) return null;

  return (
    <>
      <Pressable
        role="button"
        onPress={() => setIsOpen(true)}
        style={[summaryCardStyle, styles.card]}
        testID="account-summary-cross"
      >
        <HStack justifyContent="space-between" space={1}>
          <Typography variant="body1SemiBold">
            <Typography variant="body1SemiBold" color={theme.color.primary[200]}>
              X{' '}
            </Typography>
            {t('CrossCollateralSummaryCard.valueTotalUSD')}
          </Typography>
          {isSensitiveInfoHidden ? (
            <Image source={blurredEquity} style={styles.blurred} />
          ) : (
            <Numbergraphy variant={value < LONG_VALUE ? 'h5' : 'h6'} value={value} decimals={2} suffix=" USD" />
          )}
        </HStack>
        <HStack justifyContent="space-between" space={2}>
          <MarginBar marginType="IM" isCrossCollateral />
          <MarginBar marginType="MM" isCrossCollateral />
        </HStack>
      </Pressable>
      <CrossCollateralEquityBottomDrawer isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

/**
 * The blurred image takes up 46 - 9 - 9 = 28 px of layout height, so swapping it for the figure
 * hardly moves the bars below.
 */
const styles = StyleSheet.create({
  card: { maxHeight: 114.7, padding: 16, gap: 12 },
  // Higher than the figure that it replaces
  blurred: { width: 100, height: 46, marginVertical: -9 },
});
