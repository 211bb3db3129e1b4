import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { t } from '../../i18n/translate';
import { type ComboCategory, LISTED_CATEGORIES } from '../../model/combos/combos';

export type CategoryFilter = ComboCategory | 'all';

export const options: SelectOption<CategoryFilter>[] = [
  { value: 'all', label: 'All' },
  ...LISTED_CATEGORIES.map((category) => ({ value: category, label: category })),
];

type Props = { value: CategoryFilter; onChange: (category: CategoryFilter) => void };

export const ComboBooksCategorySelect = ({ value, onChange }: Props) => (
  <BottomSheetSelect
    size="small"
    title={t('comboBooks.category')}
    options={options}
    value={value}
    onChange={onChange}
    testID="combo-category"
  />
);
