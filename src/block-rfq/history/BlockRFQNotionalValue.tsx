import type { BlockRfqHedge, BlockRfqLeg } from '../../api-client/types/blockRfq';
import { t } from '../../i18n/translate';
import { getNotionalValue } from '../../model/block-rfq/getNotionalValue';
import { formatSigned } from '../../model/numbers/formatNumber';
import { LabelledFigure } from './LabelledFigure';

type Props = {
  legs: readonly BlockRfqLeg[];
  hedge?: BlockRfqHedge;
  amount: number;
  indexPrices: Record<string, number>;
};

/** The notional value of an RFQ in dollars; "-" without an index price for any of its legs. */
export function BlockRFQNotionalValue({ indexPrices, ...rfq }: Props) {
  const value = Math.abs(getNotionalValue({ ...rfq, index_prices: indexPrices }));
  return (
    <LabelledFigure label={t('BlockRFQNotionalValue.notionalValue')} testID="notional-value">
      {value ? formatSigned(value, 0, true) : '-'}
    </LabelledFigure>
  );
}
