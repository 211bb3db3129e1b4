import { memo } from 'react';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';

type Side = 'long' | 'short';

export const ShortLongToggle = memo(({ value, onChange }: { value: Side; onChange: (side: Side) => void }) => (
  <PillToggle
    options={[
      { key: 'long', label: t('ShortLongTabs.long') },
      { key: 'short', label: t('ShortLongTabs.short') },
    ]}
    value={value}
    onChange={onChange}
    thumbColors={[theme.color.success[200], theme.color.error[200]]}
  />
));
