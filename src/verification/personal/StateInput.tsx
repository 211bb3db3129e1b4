/*
 * Combines a text input with a "not applicable" checkbox that locks it. The component holds no
 * state: the parent passes in the flag and must change both the flag and the text in onToggle.
 */
import { CheckboxRow } from '../../design-system/buttons/CheckboxRow';
import { FormInput, type FormInputProps } from '../../design-system/form/FormInput';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

type StateInputProps = FormInputProps & { isNotApplicable: boolean; onToggle: () => void };

/** A state, province or county, with a checkbox for countries without them. */
export function StateInput({ isNotApplicable, onToggle, isDisabled, ...props }: StateInputProps) {
  // The flag disables the text input but not the checkbox, as the user could otherwise not undo
  // the choice. A general isDisabled, for which the prop is taken out of the rest, locks both.
  return (
    <VStack space={1}>
      <FormInput
        {...props}
        label={t('PersonalInformationScreen.state')}
        placeholder="State"
        isDisabled={isDisabled || isNotApplicable}
        testID="state"
      />
      <CheckboxRow isChecked={isNotApplicable} isDisabled={isDisabled} onPress={onToggle} testID="state-not-applicable">
        <Typography variant="body3">{t('PersonalInformationScreen.notApplicable')}</Typography>
      </CheckboxRow>
    </VStack>
  );
}
