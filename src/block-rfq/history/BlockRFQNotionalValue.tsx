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

/** The notional value of an RFQ in dollars. */
export const BlockRFQNotionalValue = ({ indexPrices, ...rfq }: Props) => (
  <LabelledFigure label={t('BlockRFQNotionalValue.notionalValue')}>
    {formatSigned(Math.abs(getNotionalValue({ ...rfq, index_prices: indexPrices })), 0, true)}
  </LabelledFigure>
);
