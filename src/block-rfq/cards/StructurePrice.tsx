import type { ComponentProps } from 'react';
import { getInstrumentBasedFormattedValue, getPricedLeg } from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { StringWithCryptoIcon } from './StringWithCryptoIcon';

type Props = Omit<ComponentProps<typeof StringWithCryptoIcon>, 'currency' | 'value'> & {
  legs: readonly { instrument_name: string }[];
  price: number | undefined;
  /** Never rounds, for prices that can be or have been traded */
  isExact?: boolean;
};

/** The price of one unit of a structure, in its currency; "-" while there is none. */
export const StructurePrice = ({ legs, price, isExact, ...text }: Props) =>
  isRfqPrice(legs, price) ? (
    <StringWithCryptoIcon
      {...text}
      currency={getPricedLeg(legs)?.quote_currency}
      value={getInstrumentBasedFormattedValue({ legs, value: price, isExact }).trim()}
    />
  ) : (
    <StringWithCryptoIcon {...text} value="-" />
  );
