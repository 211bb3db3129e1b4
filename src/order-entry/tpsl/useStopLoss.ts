/*
 * Runs `useLinkedOrderForm` with the stop loss types, starting with "stop_market", which needs no
 * limit price.
 */
import { useLinkedOrderForm } from './useLinkedOrderForm';

export const stopLossTypes = ['stop_limit', 'stop_market', 'trailing_stop'] as const;
export type StopLossType = (typeof stopLossTypes)[number];

export const useStopLoss = (options: Parameters<typeof useLinkedOrderForm>[1]) =>
  useLinkedOrderForm<StopLossType>('stop_market', options);
