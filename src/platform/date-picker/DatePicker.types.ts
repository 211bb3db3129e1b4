import type { ComponentType } from 'react';

export interface DatePickerProps {
  /** The day that is marked at first, in ms since the epoch. Today without one. */
  value?: number;
  /** Of the chosen day and of what can be pressed. */
  accentColor: string;
  /** Called with the start of the chosen day in UTC, in ms since the epoch. The owner then takes the picker away. */
  onPick: (date: number) => void;
  /** The user wants no other day. */
  onDismiss: () => void;
}

/** The platform's calendar, which shows for as long as it is rendered. */
export type DatePicker = ComponentType<DatePickerProps>;
