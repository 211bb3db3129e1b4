import { Checkbox } from '../../design-system/buttons/Checkbox';
import { Pressable } from '../../design-system/press/Pressable';

interface ConsentCheckboxProps {
  children: string;
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  /** What is consented to hasn't loaded yet, or the consent is on its way. */
  isDisabled?: boolean;
  testID: string;
}

/** A row that a press anywhere ticks. */
export function ConsentCheckbox({ children, isChecked, onChange, isDisabled, testID }: ConsentCheckboxProps) {
  return (
    // For a screen reader the box alone can be pressed
    <Pressable accessible={false} tabIndex={-1} disabled={isDisabled} onPress={() => onChange(!isChecked)}>
      <Checkbox
        isChecked={isChecked}
        onPress={onChange}
        isDisabled={isDisabled}
        size="large"
        space={1.5}
        alignItems="flex-start"
        testID={testID}
      >
        {children}
      </Checkbox>
    </Pressable>
  );
}
