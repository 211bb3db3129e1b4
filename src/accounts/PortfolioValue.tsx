import { type ComponentRef, memo, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import blurredBitcoin from '../assets/blur-equity-wallet.png';
import blurredValue from '../assets/blur-portfolio-value.png';
import { HStack } from '../design-system/layout/HStack';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Icon } from '../design-system/press/Icon';
import { Pressable } from '../design-system/press/Pressable';
import { Skeleton } from '../design-system/status/Skeleton';
import { SKELETON_PORTFOLIO_VALUE_LAYOUT } from '../design-system/status/skeletonLayouts';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { OnboardingComponentIds } from '../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../design-system/tour/useHandleOnboardingComponent';
import { t } from '../i18n/translate';
import { PausedWhileCovered } from '../live/PausedWhileCovered';
import { usePriceIndexes } from '../live/usePriceIndexes';
import { useTotalAccountValue } from '../live/useTotalAccountValue';
import { floatDivide, toFixedAndRound } from '../model/numbers/decimalArithmetic';
import { formatNumber } from '../model/numbers/formatNumber';

interface PortfolioValueProps {
  isSensitiveInfoHidden: boolean;
  /** Called when the user presses the value */
  hideSensitiveInfo: () => void;
  /** Adds the value in bitcoin */
  withBtcValue?: boolean;
}

/** The account's value in US dollars. A press hides or shows it. */
export const PortfolioValue = memo(function PortfolioValue({
  isSensitiveInfoHidden,
  hideSensitiveInfo,
  withBtcValue,
}: PortfolioValueProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.PORTFOLIO_VALUE, view });

  return (
    <Pressable role="button" onPress={hideSensitiveInfo} testID="portfolio-value">
      <View ref={view} collapsable={false}>
        <HStack space={0.5}>
          <Typography variant="body3">{t('common.portfolioValue.title')}</Typography>
          <Icon name={isSensitiveInfoHidden ? 'filledEye' : 'eyeOff'} size={16} />
        </HStack>
        <PausedWhileCovered>
          {isSensitiveInfoHidden ? <Image source={blurredValue} style={styles.blurredValue} /> : <Value />}
          {withBtcValue &&
            (isSensitiveInfoHidden ? <Image source={blurredBitcoin} style={styles.blurredBitcoin} /> : <BtcValue />)}
        </PausedWhileCovered>
      </View>
    </Pressable>
  );
});

/** From this value on, the font is smaller, to leave room for what stands beside it. */
const LONG_VALUE = 100_000_000;

function Value() {
  const total = useTotalAccountValue();
  if (total === undefined) {
    return <Skeleton layout={[SKELETON_PORTFOLIO_VALUE_LAYOUT]} containerStyle={styles.skeleton} />;
  }
  const [whole = '', decimals] = toFixedAndRound(Math.abs(total), 2).split('.');
  const isNegative = total < 0 && Number(`${whole}.${decimals}`) > 0;
  const isLong = Number(whole) >= LONG_VALUE;
  const variant = isLong ? 'h5' : 'h3';

  return (
    <HStack alignItems="flex-end">
      <Typography variant={variant}>$</Typography>
      {isNegative && <Typography variant="h3">-</Typography>}
      <Typography variant={variant}>{formatNumber(Number(whole))}</Typography>
      <Typography variant={isLong ? 'body1Bold' : 'h6'} color={theme.color.lightGray[200]} style={styles.decimals}>
        .{decimals}
      </Typography>
    </HStack>
  );
}

const BTC = ['BTC'];

function BtcValue() {
  const total = useTotalAccountValue();
  const { btc } = usePriceIndexes(BTC);
  return (
    <HStack space={0.5}>
      <Numbergraphy
        variant="body3"
        color={theme.color.lightGray[200]}
        value={total !== undefined && btc ? floatDivide(total, btc) : undefined}
        decimals={4}
        prefix="≈ "
        suffix=" BTC"
      />
    </HStack>
  );
}

const styles = StyleSheet.create({
  // As high as the figures that they replace
  blurredValue: { width: 168, height: 38, marginLeft: -6 },
  blurredBitcoin: { width: 64, height: 16, marginTop: -10 },
  skeleton: { flex: 0, height: 40 },
  decimals: { paddingBottom: 2 },
});
