import PlatformDatePicker from '@react-native-community/datetimepicker';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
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
  const close = useCallback(() => {
    // There, each turn of the wheels for month and year is a choice, and more of them are to follow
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
