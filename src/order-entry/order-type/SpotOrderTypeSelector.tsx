import { memo } from 'react';
import { OrderTypeSelector, type OrderTypeSelectorProps } from './OrderTypeSelector';
import { useSpotOrderTypeOptions } from './useSpotOrderTypeOptions';

export const SpotOrderTypeSelector = memo((props: OrderTypeSelectorProps) => (
  <OrderTypeSelector {...props} options={useSpotOrderTypeOptions()} settingName="spotOrderType" />
));
