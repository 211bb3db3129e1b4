/*
 * Lets the user choose between buying and selling, and hands the chosen direction to the owner of
 * the form.
 */
import { memo } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';

type Props = { value: Direction; onChange: (direction: Direction) => void };

/**
 * `memo` saves renders only while the parent passes the same `onChange` function each time.
 */
export const OrderFormBuySellToggle = memo(({ value, onChange }: Props) => (
  <PillToggle
    options={[
      { key: 'buy', label: t('BuySellTabs.buy') },
      { key: 'sell', label: t('BuySellTabs.sell') },
    ]}
    value={value}
    onChange={onChange}
    labelVariant="body1SemiBold"
    thumbColors={[theme.color.success[200], theme.color.error[200]]}
  />
));
