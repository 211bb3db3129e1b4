import PlatformDatePicker from '@react-native-community/datetimepicker';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { DatePickerProps } from './DatePicker.types';
import { startOfDay } from './startOfDay';

/** An inline calendar on iOS, a dialog on Android. */
export function DatePicker(props: DatePickerProps) {
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  // Kept constant, as Android reopens its dialog for each new date or callback
  const [date] = useState(() => new Date(props.value ?? Date.now()));
  const close = useCallback(() => {
    // On iOS, each turn of the month and year wheels reports a date, and the user may not be done
    if (Platform.OS !== 'ios') latest.current.onClose();
  }, []);
  const pick = useCallback(
    (_: unknown, chosen: Date) => {
      latest.current.onPick(startOfDay(chosen.getTime()));
      close();
    },
    [close],
  );

  return (
    <PlatformDatePicker
      value={date}
      display="inline"
      themeVariant="dark"
      accentColor={props.accentColor}
      textColor={props.accentColor}
      timeZoneName="Etc/UTC"
      onValueChange={pick}
      onDismiss={close}
    />
  );
}
