import { GreeksCardBar } from '../block-rfq/GreeksCardBar';
import type { ComboTicker } from '../model/combos/comboTicker';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';

type Props = {
  comboId: string;
  ticker: ComboTicker;
  /** Replaces rho */
  markPrice?: string;
};

export function ComboGreeks({ comboId, ticker, markPrice }: Props) {
  const { delta, netDelta, gamma, vega, theta, rho } = ticker.greeks;
  return (
    <GreeksCardBar
      delta={delta ?? null}
      netDelta={netDelta ?? null}
      gamma={gamma ?? null}
      vega={vega ?? null}
      theta={theta ?? null}
      rho={markPrice === undefined ? (rho ?? null) : undefined}
      markPrice={markPrice}
      // Its price isn't in the coin, so there is no net delta: delta minus price
      isLinearOption={ZolvantTypes.splitInstrument(comboId)?.isLinear}
    />
  );
}
