import type { Direction } from '../../api-client/types/instruments';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';

type Props = { direction?: Direction; isDisabled?: boolean; onChange: (direction: Direction) => void };

export const BuySellToggle = ({ direction = 'buy', isDisabled, onChange }: Props) => (
  <PillToggle<Direction>
    options={[
      { key: 'buy', label: t('BuySellToggle.buy') },
      { key: 'sell', label: t('BuySellToggle.sell') },
    ]}
    value={direction}
    onChange={onChange}
    disabled={isDisabled}
    thumbColors={[theme.color.success[200], theme.color.error[200]]}
    height={28}
    fitToContent
    itemStyle={{ paddingHorizontal: 10 }}
    style={{ backgroundColor: theme.color.darkGray[40] }}
  />
);
