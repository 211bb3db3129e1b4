/** The platform's calendar shows for as long as it is rendered. On iOS nothing but its owner closes it. */
export interface DatePickerProps {
  /** The day that is marked at first, in ms since the epoch. Today without one. */
  value?: number;
  /** Of the chosen day and of what can be pressed. */
  accentColor: string;
  /** Called with the start of the chosen day in UTC, in ms since the epoch. */
  onPick: (date: number) => void;
  /** The user has done with the picker, whether he chose a day or not. Its owner then takes it away. */
  onClose: () => void;
}
