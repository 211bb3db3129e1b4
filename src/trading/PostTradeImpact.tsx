/*
 * Places the buy and the sell margin side by side under a title with a tooltip. It holds no state:
 * the parent owns both margins, and each TimedMarginValue asks it through onRefresh to calculate
 * its side and through onReset to clear it. A side whose margin is null shows the button instead.
 */
import { memo } from 'react';
import type { Direction } from '../api-client/types/instruments';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Tooltip } from '../design-system/sheet/Tooltip';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { getCurrencySettings } from '../model/currencies/currencySettings';
import { type ImpactTextVariant, TimedMarginValue } from './TimedMarginValue';
import type { PmMargins } from './useEstimatedPm';

type Props = {
  currency: string;
  pmMargins: PmMargins;
  onRefresh: (side: Direction) => void;
  /**
   * Called when the time of a value is up. The value stays on screen until the parent sets that
   * margin to null.
   */
  onReset: (side: Direction) => void;
  isDisabled?: boolean;
  textVariant?: ImpactTextVariant;
};

/** The maintenance margin after a buy and after a sell, calculated on request. */
export const PostTradeImpact = memo(function PostTradeImpact(props: Props) {
  const { currency, pmMargins, onRefresh, onReset, isDisabled, textVariant = 'body3' } = props;
  const color = theme.color.lightGray[200];
  // The props that both sides have in common. Margins get 2 decimals if the settings of the
  // currency force that, and 4 otherwise.
  const value = {
    decimals: getCurrencySettings(currency).force2Decimals ? 2 : 4,
    onRefresh,
    onReset,
    isDisabled,
    textVariant,
  };
  // The two halves are equally wide and aligned towards the middle, so the separator stays centred
  // however long the texts are.
  return (
    <VStack alignItems="center" space={0.5} style={{ paddingHorizontal: 8, minHeight: 42 }}>
      <Tooltip
        label={t('PostTradeImpact.postTradeImpact')}
        title={t('PostTradeImpact.postTradeImpact')}
        description={t('PostTradeImpact.tooltipDescription')}
        textProps={{ variant: textVariant, color }}
      />
      <HStack space={1} alignItems="flex-start" style={{ alignSelf: 'stretch' }}>
        <VStack style={{ flex: 1 }} alignItems="flex-end">
          <TimedMarginValue direction="buy" margin={pmMargins.buy} {...value} />
        </VStack>
        <Typography variant={`${textVariant}Bold`} color={color}>
          |
        </Typography>
        <VStack style={{ flex: 1 }} alignItems="flex-start">
          <TimedMarginValue direction="sell" margin={pmMargins.sell} {...value} />
        </VStack>
      </HStack>
    </VStack>
  );
});
