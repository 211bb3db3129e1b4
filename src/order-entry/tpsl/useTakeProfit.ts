/*
 * Runs `useLinkedOrderForm` with the take profit types, starting with "limit", which needs no
 * trigger price.
 */
import { useLinkedOrderForm } from './useLinkedOrderForm';

export const takeProfitTypes = ['limit', 'take_limit', 'take_market'] as const;
export type TakeProfitType = (typeof takeProfitTypes)[number];

export const useTakeProfit = (options: Parameters<typeof useLinkedOrderForm>[1]) =>
  useLinkedOrderForm<TakeProfitType>('limit', options);
