interface InputAccessoryViewProps {
  /** The `inputAccessoryViewID` of the field */
  id: string;
  infoText?: string;
  actionText?: string;
  actionOnPress?: () => void;
}

/** Marks where a bar above the keyboard belongs. The app has none: its keyboards bring a way to close them. */
export function InputAccessoryView(_props: InputAccessoryViewProps) {
  return null;
}
