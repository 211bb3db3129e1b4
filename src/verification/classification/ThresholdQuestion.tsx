/*
 * Shows a yes/no question as two radio buttons and keeps no state of its own: the current answer
 * arrives in `value`, and a press reports the new one through `onChange`.
 */
import { RadioButton } from '../../design-system/buttons/RadioButton';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

interface ThresholdQuestionProps {
  question: string;
  value?: boolean;
  onChange: (isAbove: boolean) => void;
  isDisabled?: boolean;
  testID: string;
}

/** Asks whether the user's income or assets exceed a certain amount. */
export function ThresholdQuestion({ question, value, onChange, isDisabled, testID }: ThresholdQuestionProps) {
  // The strict comparison leaves both buttons unchecked while `value` is undefined, whereas false
  // checks "no". With the test id `income`, the buttons get `income.true` and `income.false`.
  const answer = (isAbove: boolean) => ({
    status: value === isAbove ? ('checked' as const) : ('unchecked' as const),
    disabled: isDisabled,
    onPress: () => onChange(isAbove),
    testID: `${testID}.${isAbove}`,
  });
  return (
    <VStack space={1} role="radiogroup" aria-label={question}>
      <Typography>{question}</Typography>
      <HStack space={3}>
        <RadioButton label={t('InvestorClassificationScreen.yes')} {...answer(true)} />
        <RadioButton label={t('InvestorClassificationScreen.no')} {...answer(false)} />
      </HStack>
    </VStack>
  );
}
