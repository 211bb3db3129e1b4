import { memo } from 'react';
import { OrderTypeSelector, type OrderTypeSelectorProps } from './OrderTypeSelector';
import { useFuturesOrderTypeOptions } from './useFuturesOrderTypeOptions';

/** For futures, perpetuals and future spreads. */
export const FuturesOrderTypeSelector = memo((props: OrderTypeSelectorProps) => (
  <OrderTypeSelector {...props} options={useFuturesOrderTypeOptions()} settingName="futuresOrderType" />
));
