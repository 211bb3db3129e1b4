/*
 * Renders the number field, the "no tax number" checkbox and, while that is ticked, the select for
 * the reason. It is fully controlled: it reports edits and shows what the props say, and it
 * doesn't clear one answer when the other is given. That is up to the owner of the values.
 */
import { StyleSheet } from 'react-native';
import { CheckboxRow } from '../../design-system/buttons/CheckboxRow';
import { FormInput } from '../../design-system/form/FormInput';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { privateInputProps } from '../questionnaire/useVerificationForm';
import type { KycListOption } from '../questionnaire/verificationLists';

export type TinSectionProps = {
  tin: string;
  onTinChange: (tin: string) => void;
  /**
   * Any defined text marks the field as invalid, including an empty one.
   */
  tinError?: string;
  /**
   * Kept apart from `noTinReason`, because the box can be ticked before a reason is chosen. It
   * locks the number field and shows the select.
   */
  hasNoTin: boolean;
  onNoTinChange: (hasNoTin: boolean) => void;
  /**
   * Undefined until the user picks a reason, also while the box is ticked.
   */
  noTinReason?: number;
  /**
   * Read-only for this component, so the select is given a copy.
   */
  noTinReasonList: readonly KycListOption[];
  onNoTinReasonChange: (reason: number) => void;
  isDisabled?: boolean;
};

/** The user's tax identification number (TIN), or the reason why there is none. */
export function TinSection({
  tin,
  onTinChange,
  tinError,
  hasNoTin,
  onNoTinChange,
  noTinReason,
  noTinReasonList,
  onNoTinReasonChange,
  isDisabled,
}: TinSectionProps) {
  return (
    <VStack space={2}>
      <FormInput
        {...privateInputProps}
        label={t('TaxResidencyCard.tin')}
        value={tin}
        onChangeText={onTinChange}
        isDisabled={isDisabled || hasNoTin}
        isInvalid={tinError !== undefined}
        errorText={tinError}
        testID="tin"
      />
      <CheckboxRow
        isChecked={hasNoTin}
        isDisabled={isDisabled}
        onPress={() => onNoTinChange(!hasNoTin)}
        testID="no-tin"
      >
        <Typography variant="body3" style={styles.text}>
          {t('TaxResidencyCard.noTin')}
        </Typography>
      </CheckboxRow>
      {hasNoTin && (
        <BottomSheetSelect
          title={t('TaxResidencyCard.noTinReasonTitle')}
          inputLabel={t('TaxResidencyCard.noTinReasonTitle')}
          options={[...noTinReasonList]}
          preSelectValue={false}
          value={noTinReason}
          onChange={onNoTinReasonChange}
          isDisabled={isDisabled}
          testID="no-tin-reason"
        />
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
});
