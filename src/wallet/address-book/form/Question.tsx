/*
 * Turns a yes-or-no choice into two radio buttons. The caller holds the value: a press reports
 * true or false, and the buttons follow when the new value comes back.
 */
import { RadioButton } from '../../../design-system/buttons/RadioButton';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Typography } from '../../../design-system/text/Typography';

type QuestionProps = {
  text: string;
  /** The labels for true and for false. */
  answers: [whenTrue: string, whenFalse: string];
  value: boolean;
  onAnswer: (value: boolean) => void;
  isDisabled?: boolean;
  /**
   * Each button adds its answer, so `address-form.private` gives `address-form.private.true` and
   * `address-form.private.false`.
   */
  testID: string;
};

/** A question with two radio buttons. */
export const Question = ({ text, answers, value, onAnswer, isDisabled, testID }: QuestionProps) => (
  <VStack>
    <Typography variant="body1SemiBold">{text}</Typography>
    <HStack space={2} role="radiogroup" aria-label={text}>
      {answers.map((label, index) => {
        // The first label stands for true, so the order of `answers` carries meaning. The labels
        // are also the keys and must differ.
        const answer = index === 0;
        return (
          <RadioButton
            key={label}
            label={label}
            status={value === answer ? 'checked' : 'unchecked'}
            disabled={isDisabled}
            onPress={() => onAnswer(answer)}
            testID={`${testID}.${answer}`}
          />
        );
      })}
    </HStack>
  </VStack>
);
