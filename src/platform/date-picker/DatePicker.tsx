import PlatformDatePicker from '@react-native-community/datetimepicker';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { DatePickerProps } from './DatePicker.types';
import { startOfDay } from './startOfDay';

/** A calendar in its place on iOS, a dialog on Android. */
export function DatePicker(props: DatePickerProps) {
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  // Android opens its dialog again for each new date and function
  const [date] = useState(() => new Date(props.value ?? Date.now()));
  const pick = useCallback((_: unknown, chosen: Date) => latest.current.onPick(startOfDay(chosen.getTime())), []);
  const dismiss = useCallback(() => latest.current.onDismiss(), []);

  return (
    <PlatformDatePicker
      value={date}
      display="inline"
      themeVariant="dark"
      accentColor={props.accentColor}
      textColor={props.accentColor}
      timeZoneName="Etc/UTC"
      onValueChange={pick}
      onDismiss={dismiss}
    />
  );
}
