/** The platform's calendar, visible while it is rendered. On iOS only the parent closes it. */
export interface DatePickerProps {
  /** The day that is selected initially, in ms since the epoch. Default: today. */
  value?: number;
  /** Colour of the selected day and of everything that can be pressed. */
  accentColor: string;
  /** Called with the start of the chosen day in UTC, in ms since the epoch. */
  onPick: (date: number) => void;
  /** Called when the user is done, whether or not they picked a day. The parent then has to remove the picker. */
  onClose: () => void;
}
