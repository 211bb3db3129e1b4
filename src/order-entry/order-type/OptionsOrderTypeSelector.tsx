import { memo } from 'react';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { OptionOrderType } from '../form-state/OptionOrderType';
import { OrderTypeSelector, type OrderTypeSelectorProps } from './OrderTypeSelector';
import { useOptionsOrderTypeOptions } from './useOptionsOrderTypeOptions';

type Props = OrderTypeSelectorProps<OptionOrderType> & {
  instrumentName: string;
  /** Whether the ticker has the figures to convert the option's price to dollars and volatility */
  canConvertPrices: boolean;
};

/** For options and option combos. */
export const OptionsOrderTypeSelector = memo(({ instrumentName, canConvertPrices, ...props }: Props) => {
  const isOffered = (type: OptionOrderType) => {
    if (type === 'usd') return canConvertPrices && !ZolvantTypes.isLinearOptionInstrument(instrumentName);
    return type !== 'implv' || canConvertPrices;
  };
  return (
    <OrderTypeSelector
      {...props}
      // Keeps the current type, even if a ticker without these figures arrives
      options={useOptionsOrderTypeOptions().filter(({ value }) => value === props.orderType || isOffered(value))}
      settingName="optionsOrderType"
      isRestoredOnce
    />
  );
});
