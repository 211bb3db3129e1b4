import { memo } from 'react';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { OptionOrderType } from '../form-state/OptionOrderType';
import { OrderTypeSelector, type OrderTypeSelectorProps } from './OrderTypeSelector';
import { useOptionsOrderTypeOptions } from './useOptionsOrderTypeOptions';

type Props = OrderTypeSelectorProps<OptionOrderType> & {
  instrumentName: string;
  /** Whether the ticker can tell the option's price in dollars and as volatility */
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
      // The type that the form has stays, though a ticker without the figures comes in between
      options={useOptionsOrderTypeOptions().filter(({ value }) => value === props.orderType || isOffered(value))}
      settingName="optionsOrderType"
      isRestoredOnce
    />
  );
});
