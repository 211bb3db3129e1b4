import { memo, useState } from 'react';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { getCurrencyDecimals } from '../../model/currencies/getCurrencyDecimals';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { formatNonZero } from '../../model/numbers/formatNumber';
import { CalculatorInputsSection } from './CalculatorInputsSection';
import { type CalculatorOrder, useCalculator } from './useCalculator';

export function Calculator({
  setIsEditing,
  ...order
}: CalculatorOrder & { setIsEditing: (isEditing: boolean) => void }) {
  const [side, setSide] = useState<Side>('long');
  const [isReverse, setIsReverse] = useState(ZolvantTypes.isReversedFutureInstrument(order.instrumentName));
  const calculator = useCalculator({ ...order, direction: side === 'long' ? 'buy' : 'sell' });
  const { isFormValid, pnl, profitLoss, quoteCurrency, baseCurrency } = calculator;

  const describe = (value: number, currency: string) =>
    isFormValid && Number.isFinite(value)
      ? `${formatNonZero(value, getCurrencyDecimals(currency))} ${currency}`
      : currency;
  const inQuote = describe(pnl, quoteCurrency);
  const inBase = describe(profitLoss, baseCurrency);

  return (
    <VStack space={2}>
      <ShortLongToggle value={side} onChange={setSide} />
      <CalculatorInputsSection {...calculator} {...{ setIsEditing, isReverse, setIsReverse }} />
      <HorizontalDivider />
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="body3">{`${t('Calculator.profit')} / ${t('Calculator.loss')}`}</Typography>
        <NestedTextContainer testID="calculator.result" style={{ flexShrink: 1, textAlign: 'right' }}>
          <Typography variant="body3" color={theme.color.lightGray[200]}>
            {`(${isReverse ? inBase : inQuote}) `}
          </Typography>
          <Typography variant="body3SemiBold">{isReverse ? inQuote : inBase}</Typography>
        </NestedTextContainer>
      </HStack>
    </VStack>
  );
}

type Side = 'long' | 'short';

const ShortLongToggle = memo(({ value, onChange }: { value: Side; onChange: (side: Side) => void }) => (
  <PillToggle
    options={[
      { key: 'long', label: t('ShortLongTabs.long') },
      { key: 'short', label: t('ShortLongTabs.short') },
    ]}
    value={value}
    onChange={onChange}
    thumbColors={[theme.color.success[200], theme.color.error[200]]}
  />
));
