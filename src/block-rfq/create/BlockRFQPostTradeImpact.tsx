import { useEffect } from 'react';
import { getInstrumentsForEstimatedPM } from '../../model/block-rfq/getInstrumentsForEstimatedPM';
import { PostTradeImpact } from '../../order-entry/PostTradeImpact';
import useEstimatedPm from '../../order-entry/useEstimatedPm';
import { useAppSelector } from '../../store/hooks';
import { portfolioMarginingEnabledSelector } from '../../store/selectors/userSelectors';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { useBlockRfqHedgeLegValues } from '../builder/useBlockRfqHedgeLegValues';

/** What the structure would do to the maintenance margin of a portfolio, on request. */
export function BlockRFQPostTradeImpact() {
  const { validLegs, legs, currency } = useBlockRfqBuilderContext();
  const { formattedHedgeLeg } = useBlockRfqHedgeLegValues();
  const hasPortfolioMargin = useAppSelector(portfolioMarginingEnabledSelector);
  const { pmMargins, refresh, reset } = useEstimatedPm();
  const isComplete = validLegs.length === legs.length && validLegs.every(({ amount }) => amount > 0);

  // The amount of an automatic hedge moves with the market
  const { instrument_name, direction } = formattedHedgeLeg ?? {};
  const structure = JSON.stringify([validLegs, instrument_name, direction]);
  useEffect(() => {
    if (structure) reset();
  }, [structure, reset]);

  if (!hasPortfolioMargin || legs[0]?.productType === 'spot') return null;
  return (
    <PostTradeImpact
      currency={currency}
      pmMargins={pmMargins}
      isDisabled={!isComplete}
      onRefresh={(side) =>
        void refresh({ instruments: getInstrumentsForEstimatedPM(validLegs, formattedHedgeLeg) }, side)
      }
      onReset={reset}
    />
  );
}
