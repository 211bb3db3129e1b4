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

/**
 * The side of an order form. When its screen gains the focus, restores the side that was chosen last in this kind of
 * form.
 */
export function useOrderSide(instrumentName: string): [Direction, (side: Direction) => void] {
  const [savedSide, saveSide] = useSetting(getSettingName(instrumentName));
  const [side, setSide] = useState<Direction>(savedSide === 'sell' ? 'sell' : 'buy');

  const restore = useEffectEvent(() => {
    if (savedSide === 'buy' || savedSide === 'sell') setSide(savedSide);
  });
  // Not when the setting changes: a choice in another form would change this one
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
