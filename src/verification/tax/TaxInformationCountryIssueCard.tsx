/*
 * Lets the user explain one contradiction with a predefined option or with their own text. The
 * caller holds the explanation as a single string for both cases, and changes go straight up to
 * it. The card itself remembers only whether the free text field is in use, which the string
 * cannot tell while it is empty.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormInput } from '../../design-system/form/FormInput';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { privateInputProps } from '../questionnaire/useVerificationForm';
import { useCountries } from '../useCountries';
import { getIndicaMessage } from './getIndicaMessage';
import { getExplanationOptions, isPredefined, OTHER } from './indiciaExplanations';

const { error, success, darkGray } = theme.color;

interface TaxInformationCountryIssueCardProps {
  /** The country's code */
  country: string;
  reason: number;
  /**
   * A predefined option or the user's own text; empty when there is neither.
   */
  explanation: string;
  onExplanationChange: (explanation: string) => void;
  /**
   * Undefined means that the explanation is accepted, which also gives the card its success colour
   * and icon.
   */
  explanationError?: string;
  isDisabled?: boolean;
}

/** One contradiction, with the user's explanation. */
export function TaxInformationCountryIssueCard({
  country,
  reason,
  explanation,
  onExplanationChange,
  explanationError,
  isDisabled,
}: TaxInformationCountryIssueCardProps) {
  const countries = useCountries();
  // A country that is not in the list gives an empty name, so the message can still be built.
  const message = getIndicaMessage(reason, countries.find(({ code }) => code === country)?.name ?? '');
  // Only the first render uses this value. A stored text of the user's own starts with the field
  // open; an empty or predefined one starts with just the select. Clearing the field later does
  // not close it, as the mode changes only through the select.
  const [isFreeText, setIsFreeText] = useState(explanation !== '' && !isPredefined(explanation));
  const color = explanationError === undefined ? success[200] : error[200];

  // In free text mode the select shows OTHER and is not marked invalid, so the mark falls on the
  // text field. The message also labels that field for screen readers.
  return (
    <VStack space={2} style={[styles.card, { borderColor: color }]} testID="tax-issue">
      <HStack space={1} alignItems="flex-start">
        <Icon name={explanationError === undefined ? 'doubleCheckmarkCircle' : 'warning'} size={20} color={color} />
        <Typography variant="body1SemiBold" style={styles.message}>
          {message}
        </Typography>
      </HStack>
      <BottomSheetSelect
        title={message}
        placeholder={t('accountScreen.verification.indiciaExplanation.selectOption')}
        options={getExplanationOptions()}
        preSelectValue={false}
        value={isFreeText ? OTHER : explanation}
        onChange={(choice) => {
          // Choosing OTHER empties the explanation, so the previous option does not end up in the
          // text field and OTHER itself is never reported as an explanation. A predefined choice
          // is reported as it is and hides the field.
          setIsFreeText(choice === OTHER);
          onExplanationChange(choice === OTHER ? '' : choice);
        }}
        isDisabled={isDisabled}
        isInvalid={!isFreeText && explanationError !== undefined}
        errorText={explanationError}
        testID="tax-explanation"
      />
      {isFreeText && (
        <FormInput
          {...privateInputProps}
          multiline
          placeholder={t('accountScreen.verification.indiciaExplanation.otherExplanationPlaceholder')}
          value={explanation}
          onChangeText={onExplanationChange}
          isDisabled={isDisabled}
          isInvalid={explanationError !== undefined}
          errorText={explanationError}
          accessibilityLabel={message}
          testID="tax-own-explanation"
        />
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, borderWidth: 1, borderStyle: 'solid', backgroundColor: darkGray[80] },
  message: { flexShrink: 1 },
});
