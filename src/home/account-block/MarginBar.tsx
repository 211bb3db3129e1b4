/*
 * Shows margin usage as a short coloured bar with a percentage beside it. MarginBar picks the
 * number from the currency's or the account's margins, and the memoized Bar draws it, so a store
 * update that leaves the percentage unchanged doesn't redraw anything. A maintenance margin of 100
 * % or more makes the track blink.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { HStack } from '../../design-system/layout/HStack';
import { Progress } from '../../design-system/status/Progress';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { useGetCrossCollateralMargins } from './useGetCrossCollateralMargins';
import { useGetMargins } from './useGetMargins';

interface MarginBarProps {
  /** Initial or maintenance margin */
  marginType: 'IM' | 'MM';
  /**
   * Not needed together with isCrossCollateral, as the currency's margins are then ignored.
   */
  currency?: string;
  /** Shows the margin of the whole account */
  isCrossCollateral?: boolean;
}

/**
 * The highest percentage written as a number. 1000 is still shown, anything above it becomes "∞".
 */
const MAX_PERCENT = 1000;

/** How much of the funds a margin uses. At 100 % of the maintenance margin, the exchange liquidates positions. */
export function MarginBar({ marginType, currency = '', isCrossCollateral }: MarginBarProps) {
  // Both hooks run on each render, because hooks can't be called conditionally. The result that
  // isn't wanted is dropped.
  const ofCurrency = useGetMargins(currency);
  const ofAccount = useGetCrossCollateralMargins();
  const { initialMargin, maintenanceMargin } = isCrossCollateral ? ofAccount : ofCurrency;
  return <Bar marginType={marginType} percent={marginType === 'IM' ? initialMargin : maintenanceMargin} />;
}

/**
 * Two examples for MM: 120 fills the track, blinks and reads as 120 %, while -5 is treated as 100,
 * so it also fills the track and blinks but reads "∞".
 */
const Bar = memo(function Bar({ marginType, percent }: Pick<MarginBarProps, 'marginType'> & { percent: number }) {
  // Negative funds count as fully used
  const used = percent >= 0 ? percent : 100;
  // Tests the raw percentage and not the replaced one, otherwise negative funds would read as 100
  // %.
  const isShown = percent >= 0 && percent <= MAX_PERCENT;
  const color = colorOf(used);
  const isAlarming = marginType === 'MM' && used >= 100;

  const track = (
    <Progress aria-label={marginType} progress={Math.min(used, 100) / 100} color={color} style={styles.track} />
  );
  return (
    <HStack space={1} style={styles.shrinking}>
      <Typography variant="helperText" style={styles.name}>
        {marginType}
      </Typography>
      {isAlarming ? <Blinking>{track}</Blinking> : track}
      <Typography variant="helperText" color={color} style={styles.percent}>
        {isShown ? `${toFixedAndRound(percent, 2)}%` : '∞'}
      </Typography>
    </HStack>
  );
});

/** Blinks, but only while the screen has the focus. */
const Blinking = ({ children }: { children: ReactNode }) => (
  <Animated.View style={[styles.shrinking, useIsFocused() && blinking]}>{children}</Animated.View>
);

/**
 * Each limit belongs to the milder band: 50 is still gray, 85 still attention, 100 still the first
 * error shade. Bar passes the value before capping it at 100, without which the last shade could
 * never be reached.
 */
function colorOf(percent: number): string {
  const { lightGray, attention, error } = theme.color;
  if (percent <= 50) return lightGray[60];
  if (percent <= 85) return attention[200];
  return percent <= 100 ? error[100] : error[200];
}

/**
 * Because of "alternate", each 250 ms run reverses the one before, so a full blink takes 500 ms.
 */
const blinking = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 250,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: cubicBezier(0.42, 0, 1, 1),
} as const;

/**
 * In a narrow row only the track gives way; the name and the percentage keep their size. The
 * minimum width of the percentage keeps the bar steady while the number of digits changes.
 */
const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  name: { flexShrink: 0 },
  track: { width: 56, flexShrink: 1, height: 8, borderRadius: 4, backgroundColor: theme.color.darkGray[60] },
  percent: { minWidth: 42, flexShrink: 0, textAlign: 'right' },
});
