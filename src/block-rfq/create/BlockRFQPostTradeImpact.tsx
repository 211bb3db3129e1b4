/*
 * Decides whether the account and structure qualify for a margin estimate, then hands over to
 * Impact, which requests it when the user asks. The key given to Impact ties an estimate to one
 * structure: a changed key mounts it anew and drops the state of useEstimatedPm.
 */
import { getInstrumentsForEstimatedPM } from '../../model/block-rfq/getInstrumentsForEstimatedPM';
import { useAppSelector } from '../../store/hooks';
import { portfolioMarginingEnabledSelector } from '../../store/selectors/userSelectors';
import { PostTradeImpact } from '../../trading/PostTradeImpact';
import useEstimatedPm from '../../trading/useEstimatedPm';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { useBlockRfqHedgeLegValues } from '../builder/useBlockRfqHedgeLegValues';

/** Estimates on request how the structure would change the maintenance margin, for accounts with portfolio margin. */
export function BlockRFQPostTradeImpact() {
  const { validLegs, legs, hedgeMode } = useBlockRfqBuilderContext();
  const { formattedHedgeLeg } = useBlockRfqHedgeLegValues();
  const hasPortfolioMargin = useAppSelector(portfolioMarginingEnabledSelector);
  // The first leg stands for the structure here: if it is spot, there is no estimate.
  if (!hasPortfolioMargin || legs[0]?.productType === 'spot') return null;

  // Without a hedge, name and direction are undefined and turn into null in the key, so adding or
  // removing a hedge changes it too.
  const { instrument_name, direction, amount } = formattedHedgeLeg ?? {};
  // The amount of an automatic hedge changes with every tick
  const hedge = [instrument_name, direction, hedgeMode === 'custom' && amount];
  // Another structure starts without the old estimate
  return <Impact key={JSON.stringify([validLegs, hedge])} hedgeLeg={formattedHedgeLeg} />;
}

type Props = { hedgeLeg: ReturnType<typeof useBlockRfqHedgeLegValues>['formattedHedgeLeg'] };

function Impact({ hedgeLeg }: Props) {
  const { validLegs, legs, currency } = useBlockRfqBuilderContext();
  const { pmMargins, refresh, reset } = useEstimatedPm();
  // One leg missing from validLegs, or one with an amount of 0, is enough to disable the request.
  const isComplete = validLegs.length === legs.length && validLegs.every(({ amount }) => amount > 0);
  return (
    <PostTradeImpact
      currency={currency}
      pmMargins={pmMargins}
      isDisabled={!isComplete}
      onRefresh={(side) => void refresh({ instruments: getInstrumentsForEstimatedPM(validLegs, hedgeLeg) }, side)}
      onReset={reset}
    />
  );
}
