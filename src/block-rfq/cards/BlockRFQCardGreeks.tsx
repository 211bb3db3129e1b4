import { useMemo } from 'react';
import type { BlockRfqLeg } from '../../api-client/types/blockRfq';
import { Spacer } from '../../design-system/layout/Spacer';
import { GreeksCardBar } from '../GreeksCardBar';
import { useBlockGreeksAndTickers } from '../live/useBlockGreeksAndTickers';

type Leg = Pick<BlockRfqLeg, 'instrument_name' | 'direction'> & { ratio?: number };

type Props = { blockRfq: { legs: readonly Leg[]; amount: number }; isLinearOption?: boolean; isDraft?: boolean };

/** The greeks of an RFQ's whole amount; a gap for structures that have none. */
export function BlockRFQCardGreeks({ blockRfq: { legs, amount }, isLinearOption, isDraft }: Props) {
  const blocks = useMemo(() => [{ legs, amount }], [legs, amount]);
  const greeks = useBlockGreeksAndTickers(blocks).blocks[0]?.greeks;
  if (!greeks) return <Spacer size={0.5} />;
  const { delta = null, netDelta = null, gamma = null, vega = null, theta = null, rho = null } = greeks;
  return <GreeksCardBar {...{ delta, netDelta, gamma, vega, theta, rho, isLinearOption, isDraft }} />;
}
