/*
 * Shows the input for the address's label, with the text held by the caller.
 */
import { Input } from '../../../design-system/inputs/Input';
import { t } from '../../../i18n/translate';

/**
 * `isMissingInfo` makes the label read-only; left out, it can be edited.
 */
type LabelSectionProps = { label: string; onChangeLabel: (label: string) => void; isMissingInfo?: boolean };

export const LabelSection = ({ label, onChangeLabel, isMissingInfo }: LabelSectionProps) => (
  <Input
    label={t('AddWithdrawalAddressScreen.labelName')}
    value={label}
    onChangeText={onChangeLabel}
    isDisabled={isMissingInfo}
    noDisableStyle
    testID="address-form.label"
  />
);
