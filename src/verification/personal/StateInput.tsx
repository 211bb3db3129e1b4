import { StyleSheet } from 'react-native';
import { CheckboxPicture } from '../../design-system/buttons/Checkbox';
import { FormInput, type FormInputProps } from '../../design-system/form/FormInput';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

type StateInputProps = FormInputProps & { isNotApplicable: boolean; onToggle: () => void };

/** For a state, province or county. Not every country has them. */
export function StateInput({ isNotApplicable, onToggle, isDisabled, ...props }: StateInputProps) {
  return (
    <VStack space={1}>
      <FormInput
        {...props}
        label={t('PersonalInformationScreen.state')}
        placeholder="State"
        isDisabled={isDisabled || isNotApplicable}
        testID="state"
      />
      <Pressable
        role="checkbox"
        aria-checked={isNotApplicable}
        disabled={isDisabled}
        onPress={onToggle}
        style={styles.row}
        testID="state-not-applicable"
      >
        <CheckboxPicture isChecked={isNotApplicable} isLarge />
        <Typography variant="body3">{t('PersonalInformationScreen.notApplicable')}</Typography>
      </Pressable>
    </VStack>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
