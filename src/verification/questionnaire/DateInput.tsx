/*
 * Shows a day as a select-like field that opens a calendar when pressed. The parent owns the
 * value, and the component itself keeps only whether the calendar is open. A picked day goes
 * straight to onChange, while closing, by the calendar or by a second press on the field, goes
 * through close, which also reports the blur.
 */
import { useState } from 'react';
import { ErrorText } from '../../design-system/form/ErrorText';
import { VStack } from '../../design-system/layout/VStack';
import { CustomSelect } from '../../design-system/select/CustomSelect';
import { theme } from '../../design-system/theme/theme';
import { DatePicker } from '../../platform/date-picker/DatePicker';
import { dayjs } from '../../platform/dates/dayjs';
import { useIsAppCovered } from '../../session/useIsAppCovered';

interface DateInputProps {
  /** ms since the epoch, at midnight UTC of the chosen day. */
  value?: number;
  label: string;
  placeholder: string;
  onChange: (date: number) => void;
  /** Called after the calendar has closed. */
  onBlur?: () => void;
  isInvalid?: boolean;
  errorText?: string;
  isDisabled?: boolean;
}

export function DateInput({
  value,
  label,
  placeholder,
  onChange,
  onBlur,
  isInvalid,
  errorText,
  isDisabled,
}: DateInputProps) {
  // Covering the app hides the calendar without resetting isOpen.
  const isCovered = useIsAppCovered();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => {
    setIsOpen(false);
    onBlur?.();
  };

  // The day is formatted in UTC because the value is midnight UTC; in local time, users west of
  // Greenwich would see the day before.
  return (
    <VStack space={0.5}>
      <CustomSelect
        label={label}
        // As text, because 0 is a valid date: 1 January 1970
        value={value === undefined ? '' : dayjs.utc(value).format('YYYY-MM-DD')}
        valueRenderer={(day) => day}
        placeholder={placeholder}
        onPress={() => (isOpen ? close() : setIsOpen(!isDisabled))}
        isInvalid={isInvalid}
        isDisabled={isDisabled}
        isActive={isOpen}
      />
      {isInvalid && <ErrorText>{errorText}</ErrorText>}
      {/* Android's dialog would cover the lock screen */}
      {isOpen && !isDisabled && !isCovered && (
        <DatePicker value={value} accentColor={theme.color.primary[200]} onPick={onChange} onClose={close} />
      )}
    </VStack>
  );
}
