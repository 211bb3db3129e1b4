import { useCallback, useEffectEvent, useState } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { useSetting } from '../../config/useSetting';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

function getSettingName(instrumentName: string) {
  if (ZolvantTypes.isSpotInstrument(instrumentName)) return 'spotBuySellToggle';
  const isOption =
    ZolvantTypes.isOptionInstrument(instrumentName) || ZolvantTypes.isOptionComboInstrument(instrumentName);
  return isOption ? 'optionsBuySellToggle' : 'futuresBuySellToggle';
}

/** The side of an order form. Whenever its screen gains the focus, it is the one chosen last in a form of this kind. */
export function useOrderSide(instrumentName: string): [Direction, (side: Direction) => void] {
  const [savedSide, saveSide] = useSetting(getSettingName(instrumentName));
  const [side, setSide] = useState<Direction>(savedSide === 'sell' ? 'sell' : 'buy');

  const restore = useEffectEvent(() => {
    if (savedSide === 'buy' || savedSide === 'sell') setSide(savedSide);
  });
  // Not when the setting changes: the form would go back to the side that another one has left
  useIsomorphicEffect(() => restore(), []);

  const choose = useCallback(
    (next: Direction) => {
      setSide(next);
      saveSide(next);
    },
    [saveSide],
  );
  return [side, choose];
}
