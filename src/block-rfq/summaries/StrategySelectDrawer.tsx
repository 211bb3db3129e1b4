/*
 * Offers the strategy names in a bottom sheet and hands the chosen name to the caller.
 */
import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { t } from '../../i18n/translate';
import { blockRfqStrategySelectNames } from '../../model/block-rfq/strategyNames';

type Props = {
  isOpen: boolean;
  onChange: (strategy: string) => void;
  onClose: () => void;
  options?: readonly string[];
  disabledStrategies?: readonly string[];
};

/**
 * 'Other' is dropped even when the caller passes it in `options`. A disabled name stays in the
 * list, and the untranslated name serves as both label and value.
 */
export const StrategySelectDrawer = ({
  isOpen,
  onChange,
  onClose,
  options = blockRfqStrategySelectNames,
  disabledStrategies = [],
}: Props) => (
  <BottomSheetSelectList
    title={t('StrategySelectDrawer.selectStrategy')}
    options={options
      .filter((name) => name !== 'Other')
      .map((name) => ({ value: name, label: name, disabled: disabledStrategies.includes(name) }))}
    isOpen={isOpen}
    onClose={onClose}
    onChange={onChange}
  />
);
