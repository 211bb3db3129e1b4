import { Spacer } from '../../design-system/layout/Spacer';
import type { BlockFigures } from '../../model/block-rfq/calculateBlock';
import { GreeksCardBar } from '../GreeksCardBar';

type Props = Pick<BlockFigures, 'greeks'> & { isLinearOption?: boolean; isDraft?: boolean };

/** The greeks of an RFQ's whole amount; a gap for structures that have none. */
export function BlockRFQCardGreeks({ greeks, isLinearOption, isDraft }: Props) {
  if (!greeks) return <Spacer size={0.5} />;
  const { delta = null, netDelta = null, gamma = null, vega = null, theta = null, rho = null } = greeks;
  return <GreeksCardBar {...{ delta, netDelta, gamma, vega, theta, rho, isLinearOption, isDraft }} />;
}
