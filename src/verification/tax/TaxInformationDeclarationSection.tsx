/*
 * Shows the tax declaration with its checkbox and a field for the signer's name, in one of two
 * forms. While it can be signed, the full text is visible and the inputs follow the form's state.
 * Once signed, the inputs are locked and the text is dimmed and folded, with a button to unfold
 * it. The caller owns the checkbox and the name; only the folding is kept here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CheckboxRow } from '../../design-system/buttons/CheckboxRow';
import { FormInput, type FormInputProps } from '../../design-system/form/FormInput';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { privateInputProps } from '../questionnaire/useVerificationForm';

const { lightGray } = theme.color;

interface TaxInformationDeclarationSectionProps {
  isChecked: boolean;
  /**
   * Carries no value, so the caller has to flip isChecked itself.
   */
  onCheckedChange: () => void;
  signature: string;
  onSignatureChange: (name: string) => void;
  /** False while the declaration is signed and unchanged. */
  allowSignatureEdit: boolean;
  /**
   * Belongs to the name field, but its isDisabled locks the checkbox as well.
   */
  signatureState: Pick<FormInputProps, 'isInvalid' | 'errorText' | 'isDisabled' | 'onBlur'>;
  /** ms since the epoch */
  lastSignedTimestamp?: number;
}

export function TaxInformationDeclarationSection({
  isChecked,
  onCheckedChange,
  signature,
  onSignatureChange,
  allowSignatureEdit,
  signatureState,
  lastSignedTimestamp,
}: TaxInformationDeclarationSectionProps) {
  const formatLocal = useLocalFormat();
  // Has an effect only while the declaration is locked, since an editable one is shown in full
  // anyway.
  const [isExpanded, setIsExpanded] = useState(false);
  // Either reason is enough: an editable declaration is still locked while the form disables its
  // fields.
  const isDisabled = !allowSignatureEdit || signatureState.isDisabled;
  const declaration = t('TaxInformationDeclarationSection.taxInformationDeclaration');
  // The first paragraph is split off because it stays visible, shortened, when the rest is folded
  // away.
  const [first, ...others] = [
    t('TaxInformationDeclarationSection.declaration1'),
    t('TaxInformationDeclarationSection.declaration2'),
    t('TaxInformationDeclarationSection.declaration3'),
    t('TaxInformationDeclarationSection.declaration4'),
  ];
  // Signed and folded gives false: the first paragraph is cut to two lines and the other three are
  // left out. Otherwise numberOfLines is undefined, which sets no limit.
  const isWhole = allowSignatureEdit || isExpanded;
  const color = allowSignatureEdit ? lightGray[0] : lightGray[200];

  // In the name field isDisabled must come after the spread of signatureState, or the form's own
  // value would replace the combined one. The button has only an icon, so the declaration's title
  // serves as its label. The timestamp goes through Boolean because a plain 0 before && would be
  // rendered as a bare number outside a text element.
  return (
    <VStack space={2}>
      <Typography variant="h6">{declaration}</Typography>
      <HorizontalDivider />
      <HStack space={1} alignItems="flex-start">
        <CheckboxRow
          isChecked={isChecked}
          isDisabled={isDisabled}
          onPress={onCheckedChange}
          style={styles.row}
          testID="tax-declaration"
        >
          <VStack space={1} style={styles.texts}>
            <Typography variant="body3" color={color} numberOfLines={isWhole ? undefined : 2}>
              {first}
            </Typography>
            {isWhole &&
              others.map((text) => (
                <Typography key={text} variant="body3" color={color}>
                  {text}
                </Typography>
              ))}
          </VStack>
        </CheckboxRow>
        {!allowSignatureEdit && (
          <IconButton
            icon={isExpanded ? 'chevronUp' : 'chevronDown'}
            size={20}
            onPress={() => setIsExpanded(!isExpanded)}
            aria-label={declaration}
            aria-expanded={isExpanded}
            testID="tax-declaration-expand"
          />
        )}
      </HStack>
      <FormInput
        {...privateInputProps}
        {...signatureState}
        label={t('TaxInformationDeclarationSection.signature')}
        placeholder={t('TaxInformationDeclarationSection.enterYourName')}
        value={signature}
        onChangeText={onSignatureChange}
        isDisabled={isDisabled}
        testID="tax-signature"
      />
      {Boolean(lastSignedTimestamp) && (
        <Typography variant="body3" color={lightGray[200]}>
          {t('TaxInformationDeclarationSection.lastSignedOn')} {formatLocal(lastSignedTimestamp, 'MMMM D, YYYY')}
        </Typography>
      )}
    </VStack>
  );
}

/**
 * Both the row and its texts take the remaining width, so long paragraphs wrap beside the checkbox
 * and the unfold button.
 */
const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1 },
});
