/*
 * Switches between two views by the margin it is given. While it is null, a button asks the parent
 * to calculate it; once it is a number, the number is shown above a bar that counts down and then
 * calls onReset. The parent must answer that call by setting the margin to null, which brings the
 * button back and unmounts the bar.
 */
import { useState } from 'react';
import type { Direction } from '../api-client/types/instruments';
import { VStack } from '../design-system/layout/VStack';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { formatNumber } from '../model/numbers/formatNumber';
import { TimedProgressBar } from './TimedProgressBar';

export type ImpactTextVariant = 'body3' | 'body4';

type Props = {
  direction: Direction;
  decimals: number;
  margin: number | null;
  onRefresh: (side: Direction) => void;
  onReset: (side: Direction) => void;
  isDisabled?: boolean;
  textVariant?: ImpactTextVariant;
};

const { success, error, lightGray } = theme.color;

/** A calculated margin, shown for a limited time, or the button that calculates it. */
export function TimedMarginValue(props: Props) {
  const { direction, decimals, margin, onRefresh, onReset, isDisabled, textVariant = 'body3' } = props;
  // The bar is as wide as the number above it, which is known only after the layout. Until then
  // its width is 0.
  const [width, setWidth] = useState(0);
  // Compared with null, since a margin of 0 is a result and has to be shown.
  if (margin !== null) {
    return (
      <VStack space={0.25}>
        <Typography
          variant={`${textVariant}Bold`}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={{ alignSelf: 'flex-start' }}
        >
          {formatNumber(margin, decimals)}
        </Typography>
        <TimedProgressBar width={width} onEnd={() => onReset(direction)} />
      </VStack>
    );
  }
  // Green or red shades for the sides come from the theme; a disabled button uses grey instead.
  const color = (direction === 'buy' ? success : error)[100];
  return (
    <Pressable role="button" biggerHitbox disabled={isDisabled} onPress={() => onRefresh(direction)}>
      <Typography variant={`${textVariant}Bold`} color={isDisabled ? lightGray[200] : color}>
        {`${t('TimedMarginValue.calculate')} ${t(direction === 'buy' ? 'TimedMarginValue.bid' : 'TimedMarginValue.ask')}`}
      </Typography>
    </Pressable>
  );
}
