import { getDecimalsAndSteps } from '../model/numbers/DecimalsAndSteps';
import { formatSigned } from '../model/numbers/formatNumber';

export const NumericFieldType = { Price: 'price', Amount: 'amount' } as const;
export type NumericFieldType = (typeof NumericFieldType)[keyof typeof NumericFieldType];

/** A price or an amount in the instrument's decimals. A combo's price can be 0 or less; an amount of 0 shows as "-". */
export function formatComboDecimalPlaces(
  instrumentName: string,
  value: number | null | undefined,
  type: NumericFieldType,
): string {
  if (value === undefined || value === null || (value === 0 && type === NumericFieldType.Amount)) return '-';
  const { priceDecimals, sizeDecimals } = getDecimalsAndSteps(instrumentName);
  return formatSigned(value, type === NumericFieldType.Price ? priceDecimals : sizeDecimals).trim();
}
