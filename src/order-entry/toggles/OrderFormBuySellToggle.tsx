import { memo, useEffectEvent } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { useSetting } from '../../config/useSetting';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';

type Props = {
  value: Direction;
  onChange: (direction: Direction) => void;
  isOptionInstrument?: boolean;
  isSpotInstrument?: boolean;
};

/** Gives its form the side that was chosen last in a form of this kind, whenever the screen gains the focus. */
export const OrderFormBuySellToggle = memo((props: Props) => {
  const { value, onChange, isOptionInstrument, isSpotInstrument } = props;
  const [savedSide, saveSide] = useSetting(
    isOptionInstrument ? 'optionsBuySellToggle' : isSpotInstrument ? 'spotBuySellToggle' : 'futuresBuySellToggle',
  );

  const restore = useEffectEvent(() => {
    if (savedSide === 'buy' || savedSide === 'sell') onChange(savedSide);
  });
  // Not when the setting changes: the form would go back to the side that another one has left
  useIsomorphicEffect(() => restore(), []);

  return (
    <PillToggle
      options={[
        { key: 'buy', label: t('BuySellTabs.buy') },
        { key: 'sell', label: t('BuySellTabs.sell') },
      ]}
      value={value}
      onChange={(side: Direction) => {
        onChange(side);
        saveSide(side);
      }}
      labelVariant="body1SemiBold"
      thumbColors={[theme.color.success[200], theme.color.error[200]]}
    />
  );
});
